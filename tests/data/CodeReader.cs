using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Talmoria.Tests;

/// <summary>What stands in the compiled code.</summary>
internal static class CodeReader
{
    /// <summary>All texts that the code spells out, whole names and parts of them.</summary>
    public static IEnumerable<string> Texts(params Type[] ofAssemblies)
    {
        foreach (var type in ofAssemblies)
        {
            using var file = Open(type);
            var data = file.GetMetadataReader();
            for (var handle = MetadataTokens.UserStringHandle(1); !handle.IsNil; handle = data.GetNextHandle(handle)) yield return data.GetUserString(handle);
        }
    }

    public static PEReader Open(Type ofAssembly) => new(File.OpenRead(ofAssembly.Assembly.Location));
}
