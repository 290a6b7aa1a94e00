Console.WriteLine("Talmoria");
