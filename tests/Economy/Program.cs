using Economy;

// Economy: how the tables' prices and rewards treat simulated players.
var together = new ParallelOptions { MaxDegreeOfParallelism = 2 };
CollectorTable.Print(collectors: 10, together);
