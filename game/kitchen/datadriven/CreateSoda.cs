namespace Talmoria;

/// <summary>A drink that only shows when it is ready.</summary>
public sealed class CreateSoda : Component
{
    public Image ImgProduct = null!;
    public bool isFull;

    public void InitSoda()
    {
        if (isFull)
        {
            ImgProduct.PictureName = "GamePlay/Room/Product/we";
            ImgProduct.SetNativeSize();
        }
        ImgProduct.GameObject.SetActive(isFull);
    }
}
