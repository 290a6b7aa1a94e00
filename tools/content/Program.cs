using Talmoria.ContentTool;
using Talmoria.ContentTool.Letters;
using Talmoria.ContentTool.Pictures;
using Talmoria.ContentTool.Sound;

if (args is not [var sources, var output])
{
    Console.WriteLine("content <folder of the sources> <output folder>");
    return 2;
}

using var onlyOne = new OutputLock(output);
using var terminal = new Terminal();
var faults = 0;
Parallel.Invoke(
    () => Interlocked.Add(ref faults, PictureBuild.Build(Path.Combine(sources, "art"), CacheFolder.Path, output, terminal.Say)),
    () => Interlocked.Add(ref faults, LetterBuild.Build(Path.Combine(sources, "letters"), Path.Combine(output, "letters"), terminal.Say)),
    () => Interlocked.Add(ref faults, SoundBuild.Build(Path.Combine(sources, "sounds"), CacheFolder.Path, output, terminal.Say)));
ProgramIcon.Write(Path.Combine(sources, "art"), Path.Combine(output, "..", "icon"));
foreach (var folder in (string[])["texts", "tables", "people"]) PlainFiles.Copy(Path.Combine(sources, folder), Path.Combine(output, folder));
return faults == 0 ? 0 : 1;
