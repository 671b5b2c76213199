using System.Reflection;

namespace Zarvel.Game.Core;

/// <summary>Marks a value that is a row of its asset's tab, or a cell in the row of a list's element.</summary>
[AttributeUsage(AttributeTargets.Property)]
public class GoogleSheet : Attribute
{
    /// <summary>The marked members of a type in the order of their declaration, a base type's first.</summary>
    public static PropertyInfo[] FieldsOf(Type? type) => type is null ? [] :
    [
        .. FieldsOf(type.BaseType),
        .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(field => field.IsDefined(typeof(GoogleSheet)))
            .OrderBy(field => field.MetadataToken),
    ];

    public static bool IsList(PropertyInfo field) => field.IsDefined(typeof(GoogleSheetListObject));
}

/// <summary>Marks a list whose elements are rows of the tab, each beginning with the named member.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class GoogleSheetListObject(string fieldInstanceId) : GoogleSheet
{
    public string FieldInstanceId => fieldInstanceId;
}
