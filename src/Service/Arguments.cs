/*
 * Turns the command line into ServiceOptions: Read starts from the defaults, replaces one setting
 * for each option and gives null at the first argument it can't accept. A repeated option
 * overrides the earlier one. Usage describes the same options and must be kept in step with the
 * switch.
 */
using System.Globalization;
using System.Net;
using MorlenConnector;

namespace Service;

/// <summary>The command line.</summary>
public static class Arguments
{
    public const string Usage =
        """
        Usage: Service [--port N] [--data DIR] [--listen ADDRESS] [--https] [--content DIR] [--ends-alone MINUTES] [--unlimited]
          --port        the port to listen on; without it, that of last time or a free one
          --data        where everything is kept; without it, a folder of this user
          --listen      the address to listen on, in HTTPS (0.0.0.0 is every one); without it, only this machine can reach the service
          --https       speak HTTPS also on this machine's own address
          --content     the data that people edit; without it, what came with the program
          --ends-alone  end after that many minutes without any client
          --unlimited   slow down no client, however much it asks: for measuring
        """;

    public static ServiceOptions? Read(string[] args)
    {
        var options = new ServiceOptions(LocalService.DefaultFolder);
        // Steps over a name and its value; options without a value take one step back. With
        // "--https --port 80", i goes from 0 to -1 and then to 1, where "--port" is read.
        for (var i = 0; i < args.Length; i += 2)
        {
            // A missing value becomes "", which every option that needs a value turns down, so a
            // trailing "--port" ends in null.
            var value = i + 1 < args.Length ? args[i + 1] : "";
            switch (args[i])
            {
                case "--https":
                    options = options with { Https = true };
                    i--;
                    break;
                case "--unlimited":
                    options = options with { KeepsBudgets = false };
                    i--;
                    break;
                case "--port" when int.TryParse(value, CultureInfo.InvariantCulture, out var port) && port is >= 0 and <= 65535:
                    options = options with { Port = port };
                    break;
                case "--data" when value != "":
                    options = options with { DataFolder = Path.GetFullPath(value) };
                    break;
                // This folder must exist already, whereas the one for "--data" needn't.
                case "--content" when Directory.Exists(value):
                    options = options with { ContentFolder = Path.GetFullPath(value) };
                    break;
                case "--listen" when IPAddress.TryParse(value, out _):
                    options = options with { Listen = value };
                    break;
                case "--ends-alone" when double.TryParse(value, CultureInfo.InvariantCulture, out var minutes) && minutes > 0:
                    options = options with { EndsWhenAlone = TimeSpan.FromMinutes(minutes) };
                    break;
                // Reached by unknown names and also by known ones whose value failed its
                // condition.
                default:
                    return null;
            }
        }

        return options;
    }
}
