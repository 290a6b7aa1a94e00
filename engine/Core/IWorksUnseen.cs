namespace Talmoria.Engine;

/// <summary>A component that goes on while the window is in the background: who turns away while something loads finds it ready.</summary>
public interface IWorksUnseen;
