namespace Engine;

public enum Key { Left, Right, Up, Down, Enter, Escape, Space, Tab, Backspace, Delete, Home, End, A, C, D, R, V, X, One, Two, Three }
