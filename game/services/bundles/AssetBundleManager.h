/*
 * Declares the one place that tracks downloadable art and levels, from the choice of a version to
 * the queries of the game. A request starts in CheckBundle, passes through Want into a player
 * entry, a queue or waitingList, and a loaded bundle is kept in assetBundlesList. Queries by
 * season are mostly turned into queries by bundle type, so the type is the common key. The events
 * are static and report progress to the rest of the game.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/SpriteSheet.h"
#include "game/services/bundles/PlayerBundleData.h"
#include "game/services/bundles/descriptors/AssetBundleMapTextureData.h"

// Plain declarations are enough, as these types appear here only behind Ref, shared_ptr, pointers
// and a pointer to member.
class AnimationController;
class AssetBundleViewData;
class Bundle;

// Content that can arrive after the installation. At the start it decides which versions are wanted; then it loads one
// at a time, the player's own bundles first, then cached versions, then downloads. All queries answer from what is
// loaded by now.
class AssetBundleManager : public Singleton<AssetBundleManager> {
 public:
  using BundleData = Model::AssetBundles::Data::BundleData;
  using PlayerBundleData = Model::AssetBundles::Data::PlayerBundleData;
  using PlayerEntries = std::vector<std::shared_ptr<PlayerBundleData>>;
  using Records = std::vector<Ref<AssetBundleData>>;
  using LoadedBundles = std::vector<std::pair<Ref<AssetBundleData>, std::shared_ptr<Bundle>>>;

  Ref<Model::AssenBundles::AssetBundleMapTextureData> textureData;
  // Slots may be empty: the checks warn about them and go on. A type that occurs in playerBundles
  // is handled as a player bundle wherever its request comes from.
  Records gameBundles, playerBundles;
  FIELDS(AssetBundleManager, Singleton, textureData, gameBundles, playerBundles)

  static constexpr const char* LastHashPP = "LastHash_";
  // Both prefixes are followed by the text of the bundle type, so one version is remembered for
  // each type. With another prefix, versions saved by earlier runs would no longer be found.
  static constexpr const char* LastUrlPP = "LastUrl_";

  // Being static, the events can be subscribed to before the manager exists, and the subscriptions
  // do not end with it.
  static inline Event<> onBundleReadyForUpdate, onBundleUpdated;
  static inline Event<AssetBundleType, float /*progress*/> onBundleLoading;
  static inline Event<AssetBundleType> onBundleLoadStarted, onBundleLoadError;
  static inline Event<> onPlayerBundleCheckingStarted, onPlayerBundleCheckingEnded;

  // Set at the end of StartUp, once the requests have been sorted into their places.
  bool loadingUnlocked = false;

  // What is wanted: AssetBundleManager.cpp
  Routine PlayerBundleCheck();     // ends when the start-up need not wait any longer
  // Moves requests from waitingList to the queues, and leaves those whose level is still not won.
  void CheckBundleRequirements();  // after a level is won
  bool LockedFromPlayerBundles() const { return lockedFromPlayerBundles; }
  const Records& SortedGameBundles();  // the current season in front
  // True only once a version has been requested: a type that is listed in playerBundles but has no
  // usable digest or address gets no entry.
  bool IsPlayerBundle(AssetBundleType type) const { return GetTargetBundle(type) != nullptr; }
  PlayerBundleData* GetTargetBundle(AssetBundleType type) const;
  static AssetBundleType GetTypeBySeason(GameSeason season);
  static AssetBundleType GetTypeByIsland(Ref<MapIslandData> island);
  Ref<AssetBundleData> GetBundleDataBySeason(GameSeason season) const;
  static std::string GetBundleURL(const AssetBundleData& data);
  static std::string GetBundleName() { return "Dummy name"; }

  // Loading: AssetBundleManagerLoading.cpp
  const LoadedBundles& AssetBundlesList() const { return assetBundlesList; }
  static bool IsAssetBundleCached(const std::string& address, const Digest& digest);
  bool SetBundleVariable(Ref<AssetBundleData> data, std::shared_ptr<Bundle> bundle);
  void ClearOldBundle(AssetBundleType type);
  void ClearCache();
  void StopLoadingProcess(bool aborted, const BundleData& request);
  Routine CheckPermission(AssetBundleType type, bool isUpdatingOld);  // ends when nothing on screen needs that bundle
  // Only raises a flag, so calling it again changes nothing.
  void MapPermissionGranted() { waitingForUpdateSignalHandled = true; }
  static bool CurrentLevelCheck(AssetBundleType type, int current, int minAllowed);

  // Bundles, levels and islands: AssetBundleManagerLevels.cpp
  const Bundle* GetBundleByType(AssetBundleType type) const;
  // A season without a bundle of its own becomes the type NONE and is looked up as that.
  const Bundle* GetBundleBySeason(GameSeason season) const { return GetBundleByType(GetTypeBySeason(season)); }
  const Bundle* GetBundleByIsland(Ref<MapIslandData> island) const;
  bool GetBundleState(AssetBundleType type) const { return GetBundleByType(type) != nullptr; }
  bool IsBundleLoaded(AssetBundleType type) const { return GetBundleState(type); }
  bool IsPlayerBundleLoaded() const { return IsBundleLoaded(AssetBundleType::PLAYER); }
  bool IsTargetBundleLoaded(AssetBundleType type) const;  // in its wanted version, not an earlier one
  bool IsTargetBundleLoaded(GameSeason season) const { return IsTargetBundleLoaded(GetTypeBySeason(season)); }
  bool IsTargetPlayerBundleLoaded(AssetBundleType type) const;
  // The vector is a copy, but its elements are shared: later requests do not lengthen it, while
  // changes to the entries it holds do show.
  PlayerEntries GetBundlesLoadedForSafetyLoadCloudProgress() const { return targetPlayerBundles; }
  bool IsAllBundlesLoadedForSafetyLoadCloudProgress() const;
  bool IsLevelLoaded(int levelNumber) const;
  bool IsLevelLoaded(GameSeason season, int levelNumber) const;
  // The number is cast unchecked, so it must be a value of GameSeason.
  bool IsLevelLoaded(int season, int levelNumber) const { return IsLevelLoaded(GameSeason(season), levelNumber); }
  bool IsTankLevelLoaded(int levelNumber) const;
  int GetLoadedEpisodesCount(Ref<MapIslandData> island) const;
  bool TryGetBonusLevels(Ref<MapIslandData> island, int& min, int& max) const;
  bool IsSeasonLoaded(Ref<MapIslandData> island) const;
  bool CheckFullIndicator(Ref<MapIslandData> island) const;
  std::vector<std::string> GetLoadedEnemys() const;

  // Art: AssetBundleManagerArt.cpp
  Ref<Sprite> LoadSpriteByName(AssetBundleType type, const std::string& name) const;
  SpriteSheet GetAllSpritesFromTexture(AssetBundleType type, const std::string& name) const;
  SpriteSheet GetSpriteAtlas(AssetBundleType type, const std::string& name) const;
  Ref<Sprite> GetOneSpriteFromTexture(AssetBundleType type, const std::string& name, int detailIndex) const;
  Ref<Sprite> GetOneSpriteFromTexture(GameSeason season, const std::string& name, int detailIndex) const;
  Ref<Sprite> GetOneSpriteFromTexture(int season, const std::string& name, int detailIndex) const;
  Ref<Sprite> GetMapColorIcon(int levelIndex, const std::string& iconName) const;
  Ref<Sprite> GetMapBlackIcon(int levelIndex, const std::string& iconName) const;
  Ref<AnimationController> GetAnimatorController(AssetBundleType type, const std::string& name) const;
  Ref<Sprite> GetLevelBackground(AssetBundleType type) const;
  Ref<Sprite> GetLevelBackground(GameSeason season) const { return GetLevelBackground(GetTypeBySeason(season)); }
  Ref<Sprite> GetLevelGrass(AssetBundleType type) const;
  Ref<Sprite> GetLevelGrass(GameSeason season) const { return GetLevelGrass(GetTypeBySeason(season)); }
  void GetLevelViewTextures(GameSeason season, Ref<Sprite>& back, std::vector<Ref<Sprite>>& clouds, Ref<Sprite>& grass1,
                            Ref<Sprite>& grass2) const;
  std::vector<Ref<Sprite>> GetEnemyIslands(GameSeason season) const;
  bool IsAnyEpisodeInBundle(Ref<MapIslandData> island) const;
  Ref<Sprite> GetMapSpriteInBundle(Ref<MapIslandData> island, int index) const;
  Ref<Sprite> GetGroundSpriteInBundle(GameSeason season) const;
  bool IsPlayerIslandSpriteLoaded(GameSeason season) const;
  bool IsPlayerIslandSpriteLoaded(Ref<MapIslandData> island) const;
  Ref<Sprite> GetMapIslandSprite(GameSeason season) const;
  Ref<Sprite> GetMapIslandSprite(Ref<MapIslandData> island) const;

  // The player's things, by their records or by those records' keys: AssetBundleManagerItems.cpp
  struct ItemName {
    ItemName(std::string name) : name(std::move(name)) {}
    // Needed for string literals: C++ allows only one user-defined conversion in an implicit
    // chain, and going through std::string would take two.
    ItemName(const char* name) : name(name) {}
    // Lets a caller pass the record itself. It is read at once, so it must exist, and the
    // qualified call takes the name from Asset even if the record type has a Name of its own.
    template <class Record>
    ItemName(Ref<Record> record) : name(record->Asset::Name()) {}
    std::string name;
  };
  struct ItemUid {
    ItemUid(int uid) : uid(uid) {}
    // Tank platforms and modules are found by number instead of name; here too the record must
    // exist.
    template <class Record>
    ItemUid(Ref<Record> record) : uid(record->Uid()) {}
    int uid;
  };
  bool IsWeaponLoaded(const ItemName& weapon, int upgrade) const;
  bool IsTowerLoaded(const ItemName& tower, int upgrade) const;
  bool IsTowerSpecialWeaponLoaded(const ItemName& weapon, int upgrade) const;
  bool IsSpotlightLoaded(const ItemName& spotlight, int upgrade) const;
  bool IsPassiveLightLoaded(const ItemName& light, int upgrade) const;
  bool IsPlayerPetLoaded(const ItemName& pet, int upgrade) const;
  bool IsTankWeaponLoaded(const ItemName& weapon, int upgrade) const;
  bool IsTankPlatformLoaded(ItemUid platform, int upgrade) const;
  bool IsTankModuleLoaded(ItemUid module, int upgrade) const;

  // Only starts the routine, which waits a second before its checks, so the requests are not yet
  // there when OnStart returns.
  void OnStart() override { StartRoutine(StartUp()); }
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  Routine StartUp();
  void SortGameBundles();
  void CheckAllBundles();
  void CheckBundle(Ref<AssetBundleData> data, int index);
  // isKnown marks a version saved by an earlier run, which skips the level requirement.
  void Want(const BundleData& request, bool isKnown);
  void EnqueueBundleLoading(const BundleData& request, bool isOld);
  void CheckBundleCount();
  void CheckPlayerBundlesLock();
  static bool NeedLockPlayerBundle();
  static bool NeedLockPlayerTankBundle();
  Routine WaitForPlayerBundles();

  void StartNextPlayerBundle();
  void StartLoading(BundleData request);
  // Takes the request by value, because a coroutine can outlive the call; a reference to a queue
  // element would dangle once that element is removed.
  Routine LoadBundle(BundleData request);
  static Routine Fetch(BundleData request);
  void Register(const BundleData& request, std::shared_ptr<Bundle> bundle);
  void FailLoading(const BundleData& request, const std::string& error);
  void RestartBundleLoading(const BundleData& request);
  Routine ClearOldBundles();
  bool IsUpdatePermitted(AssetBundleType type, bool isUpdatingOld);
  bool IsUpdatePermittedOnMap(AssetBundleType type);

  SpriteSheet FindSheet(AssetBundleType type, const std::string& name, const char* kind) const;
  // The pointer to member chooses which name in the view data is looked up, so one method serves
  // several kinds of sprite.
  Ref<Sprite> ViewSprite(AssetBundleType type, std::string AssetBundleViewData::*name) const;

  // Sharing ownership keeps a bundle alive at least as long as its pair is in the list.
  LoadedBundles assetBundlesList;
  // Empty until SortedGameBundles is first called, which tells "not sorted yet" from a list
  // without bundles.
  std::optional<Records> sortedGameBundles;
  // The entries are held by pointer, so what GetTargetBundle returned stays valid when the vector
  // grows.
  PlayerEntries targetPlayerBundles;
  // The first takes versions found in the cache, the second the rest, including a saved version
  // that is no longer cached.
  std::deque<BundleData> localLoadingQueue, loadingQueue;
  // These requests are in neither queue until CheckBundleRequirements finds their level won.
  std::vector<Model::AssetBundles::Data::WaitBundleData> waitingList;
  int targetLocalBundles = 0, targetServerBundles = 0;  // the loads still expected of each queue
  static bool RS_LogLoadingError();
  std::vector<Digest> targetSeasonHashes;  // both by the place in the sorted list
  std::vector<bool> targetSeasonLoaded;
  bool loadingInProcess = false;
  // Starts out true, so whoever waits in PlayerBundleCheck is held until the first check has
  // decided.
  bool lockedFromPlayerBundles = true;
  bool updateSignalSended = false, waitingForUpdateSignalHandled = false;
  bool oldBundlesCleared = false;
};
