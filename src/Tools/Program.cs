Game.Define();
Console.WriteLine("usage: tool COMMAND");
