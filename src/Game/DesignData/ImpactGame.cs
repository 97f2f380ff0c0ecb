/// <summary>Applies what the player's answer does.</summary>
public delegate void ImpactGame(int choice);
