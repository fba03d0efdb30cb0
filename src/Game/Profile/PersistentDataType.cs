namespace Kerbstorm;

/// <summary>Kinds of values in the saved copy. The numbers are fixed.</summary>
public enum PersistentDataType { None, StringDataType, FloatDataType, IntegerDataType }
