global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
