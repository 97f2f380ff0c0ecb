using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>
/// A find or a piece of trash that lies on the map. While somebody carries its copy it stays where it was, hidden, as their plan object.
/// The plan ends it with "give planObject"; if the plan is abandoned, it is dropped.
/// </summary>
public sealed class PickupObject : InteractiveObject
{
    private const float FadeSeconds = 1.5f;

    /// <summary>The earth on a mineral.</summary>
    public SceneObject? onTopObject;

    private bool moveable = true;
    private bool _isCounted;
    private AbstractVillager? _carrier;
    private DateTime _despawnTime = DateTime.MaxValue;

    /// <summary>Null for a find.</summary>
    public TrashKind? Trash { get; init; }

    public int TrashIndex { get; set; } = CollectiblesManager.NoTrash;

    public string CollectionName { get; private set; } = "";

    public int CollectionNum { get; private set; }

    /// <summary>Game time.</summary>
    public DateTime SpawnTime { get; private set; }

    public bool IsCarried => _carrier is not null;

    /// <summary>The parent of its pictures.</summary>
    internal SceneObject Look { get; init; } = null!;

    /// <param name="timeOnMap">Minutes of game time.</param>
    public void SetCollectible(string collectionName, int collectionNum, DateTime spawnTime, int timeOnMap)
    {
        CollectionName = collectionName;
        CollectionNum = collectionNum;
        SpawnTime = spawnTime;
        _despawnTime = spawnTime.AddMinutes(timeOnMap);
    }

    /// <summary>It doesn't expire.</summary>
    internal void Keep() => _despawnTime = DateTime.MaxValue;

    public void MoveTo(Vector3 place)
    {
        Transform.Position = place;
        SetZ(0);
        UpdateInterestRect();
    }

    /// <summary>Moves it in the save, too.</summary>
    internal void MoveOnMap(Vector3 place)
    {
        Vector3 before = Transform.Position;
        MoveTo(place);
        if (Trash is not null)
            CollectiblesManager.MoveTrash(TrashIndex, Transform.Position);
        else
            CollectiblesManager.MoveCollectible(CollectionName, CollectionNum, before, Transform.Position);
    }

    /// <summary>Only a moveable object can be picked up.</summary>
    public void SetMoveable(bool onoff) => moveable = onoff;

    public void Activate()
    {
        Owner.SetActive(true);
        UpdateInterestRect();
    }

    public void HideTopImage() => onTopObject?.SetActive(false);

    public override void Touched(GameInputControl handler) =>
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(Trash is null ? "FindClicked" : "TrashClicked"), null));

    /// <summary>One person at a time.</summary>
    public override bool InteractWithObject(Vector3 source, InteractiveObject? other, bool userInteraction) =>
        VillagerInteractingCount < 1 && !IsCarried && base.InteractWithObject(source, other, userInteraction);

    /// <summary>Picks it up, unless somebody else was quicker, such as the maid.</summary>
    public override bool AdvanceState(AbstractVillager source)
    {
        if (IsCarried && _carrier != source)
        {
            source.GiveUp();
            return false;
        }

        if (IsCarried || !moveable)
            return true;

        _carrier = source;
        source.planObject = this;
        (source as Villager)?.SetPlanStepCarryId(Identifier);
        EventManager.Game.ObjectGiven += Game_ObjectGiven;
        EventManager.Game.ObjectDropped += Game_ObjectDropped;
        HideTopImage();
        SetShown(false);
        if (Trash is null)
            CollectiblesManager.KeepPickedUp(this);
        return true;
    }

    /// <summary>Takes it off the map and out of the save. A find is neither unlocked nor sold.</summary>
    public void Remove(bool byWorker = false)
    {
        Release();
        if (Trash is not null)
        {
            CollectiblesManager.RemoveTrash(TrashIndex, byWorker);
            return;
        }

        CollectiblesManager.RemoveCollectible(CollectionName, CollectionNum, Transform.Position);
        CollectiblesManager.Discard(this);
    }

    /// <summary>Adds a find to its collection, or sells it if it is there already. It counts once.</summary>
    internal void AddToCollection()
    {
        if (_isCounted)
            return;
        _isCounted = true;
        CollectiblesManager.RemoveCollectible(CollectionName, CollectionNum, Transform.Position);
        CollectiblesManager.SellOrUnlockCollectible(CollectionName, CollectionNum);
    }

    /// <summary>Called each frame by the manager, which reads the clock once for all pickups.</summary>
    internal void Tick(DateTime now)
    {
        if (_carrier is null)
        {
            if (now >= _despawnTime)
                Remove();
        }
        else if (_carrier == null)
        {
            Drop(Transform.Position);
        }
        else if (_carrier.planObject != this && !_carrier.HasCarryingObject(Identifier))
        {
            // The plan ended without giving it, or was abandoned with empty hands. It would stay hidden for ever.
            Drop(_carrier.Transform.Position);
        }
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Release();
    }

    private bool IsAbout(string objectId, string carrierId) => objectId == Identifier && carrierId == _carrier?.Identifier;

    private void Game_ObjectGiven(string value, string vill)
    {
        if (!IsAbout(value, vill))
            return;

        Remove();
        if (Trash is not null)
            AchievementManager.UpdateAchievements(1, Trash.Goals);
        else
            AddToCollection();
    }

    private void Game_ObjectDropped(string value, Vector3 newLoc, string villID)
    {
        if (IsAbout(value, villID))
            Drop(newLoc);
    }

    /// <summary>Takes it from its carrier. Trash then lies there, a find counts as brought home.</summary>
    private void Drop(Vector3 place)
    {
        Release();
        SetShown(true);
        if (Trash is not null)
        {
            MoveOnMap(place);
            return;
        }

        AddToCollection();
        MoveTo(place);
        DisablePointOfInterest(disableCollider: true);
        StartRoutine(FadeOut());
    }

    private void Release()
    {
        _carrier = null;
        EventManager.Game.ObjectGiven -= Game_ObjectGiven;
        EventManager.Game.ObjectDropped -= Game_ObjectDropped;
    }

    private void SetShown(bool isShown)
    {
        Look.SetActive(isShown);
        MyCollider?.Enabled = isShown;
    }

    private IEnumerator FadeOut()
    {
        for (float alpha = 1; alpha > 0; alpha -= Clock.Delta / FadeSeconds)
        {
            foreach (SpriteRenderer picture in allSprites)
                picture.Colour = picture.Colour.WithAlpha(alpha);
            yield return null;
        }

        CollectiblesManager.Discard(this);
    }
}
