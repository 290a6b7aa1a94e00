using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Talmoria.Engine;

/// <summary>A song, which is decoded while it plays, some blocks ahead.</summary>
internal sealed class SongPlayback : SpeakerPlayback
{
    private const int BlocksAhead = 4;
    private const int BlockSamples = SoundTake.SampleRate / 2;

    private readonly SoundTake take;
    private readonly byte[] block;
    private SoundReader? reader;
    private DynamicSoundEffectInstance? song;
    private Task<int> decoding;

    public SongPlayback(SoundTake take, bool loops) : base(loops)
    {
        this.take = take;
        block = new byte[BlockSamples * take.Channels * sizeof(short)];
        decoding = Task.Run(DecodeBlock);
    }

    public override void Change(float volume, float speed)
    {
        base.Change(volume, speed);
        if (song is { IsDisposed: false, PendingBufferCount: < BlocksAhead }) Feed(song);
    }

    protected override SoundEffectInstance? Prepare()
    {
        if (!decoding.IsCompleted) return null;
        song = new DynamicSoundEffectInstance(SoundTake.SampleRate, (AudioChannels)take.Channels);
        Feed(song);
        return song;
    }

    private void Feed(DynamicSoundEffectInstance instance)
    {
        if (!decoding.IsCompleted || decoding.Result == 0) return;
        instance.SubmitBuffer(block, 0, decoding.Result);
        decoding = Task.Run(DecodeBlock);
    }

    private int DecodeBlock()
    {
        try
        {
            reader ??= new SoundReader(take, Loops);
            return reader.Read(MemoryMarshal.Cast<byte, short>(block.AsSpan())) * sizeof(short);
        }
        catch (Exception exception)
        {
            Log.Error($"sound {take.Path} can't be read", exception);
            return 0;
        }
    }
}
