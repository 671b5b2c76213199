// SHELL(lead)
return 0;
