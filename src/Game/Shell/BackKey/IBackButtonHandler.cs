/// <summary>Something that the back key can close.</summary>
public interface IBackButtonHandler
{
    void DoBackAction();
}
