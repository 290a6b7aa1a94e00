/*
 * Builds the rays and three rockets and keeps them switched off until Shine. The rays come at
 * once; 0.4 seconds later LightFireworks switches on the rockets, and Firework plays all three
 * together every 3.2 seconds.
 */
namespace Talmoria;

/// <summary>Behind everything rays shine and fireworks go off.</summary>
public sealed class WinLights : Component
{
    private const float TimeToFireworks = 0.4f;
    private const float FireworksEvery = 3.2f;

    public GameObject effectParent = null!;
    public GameObject effectPhaoHoa = null!;

    private Effect[] rockets = [];

    public static WinLights AddTo(GameObject root)
    {
        var back = root.Area("Lights", 0, 0, 0, 0);
        return back.Add<WinLights>(lights =>
        {
            lights.effectPhaoHoa = back.Area("Fireworks", 0, 0, 0, 0);
            // Rocket places its effect below effectPhaoHoa, which therefore has to be set first.
            lights.rockets = [Rocket(147, 140), Rocket(-60, 60), Rocket(420, 90)];
            lights.effectParent = back.Area("Rays", GameWin.BoardX, 150, 0, 0);
            var rays = lights.effectParent.Picture("fx/rays", 0, 0, 1000);
            rays.Alpha = 0.5f;
            // Linear, so the endless turning doesn't slow down where one round passes into the
            // next.
            rays.GameObject.TweenRounds(360, 50).Ease(Ease.Linear).Forever();
            lights.effectParent.Picture("fx/glow", 0, 0, 1000).Alpha = 0.3f;
            lights.effectParent.SetActive(false);
            lights.effectPhaoHoa.SetActive(false);

            Effect Rocket(float x, float y) => lights.effectPhaoHoa.Area("Rocket", x, y, 0, 0).Still("fireworks");
        });
    }

    public void Shine()
    {
        effectParent.SetActive(true);
        Delay(LightFireworks, TimeToFireworks);
    }

    private void LightFireworks()
    {
        effectPhaoHoa.SetActive(true);
        Repeat(Firework, 0, FireworksEvery);
    }

    private void Firework()
    {
        foreach (var rocket in rockets) rocket.Play();
    }
}
