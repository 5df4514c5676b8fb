#pragma once
#include <array>
#include <deque>
#include <map>

#include "game/data/records/level/LevelData.h"
#include "game/level/ILevelDisplay.h"
#include "game/level/SpawnRegion.h"
#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class BackgroundController;
class CapsuleCollider;
class EnemyWeaponController;
class GoldOfferData;
class Hashtable;
class Sprite;
class WeaponController;
enum class AchievementType : int;
enum class BoosterId : int;
struct RangedFloat;
namespace Logic::Additional::Obstacle {
class ObstaclesController;
}
namespace Logic::Towers {
class Tower;
}

namespace Logic::Global {

class LevelPetControl;
class LevelPresentsControll;
class LevelProjectileControll;
class LevelShieldControll;
class LevelSkillManager;

// Runs one level from its start to its end: brings the player's weapon, sends the enemies in wave by wave, pays for
// each that falls, and says when the level is won or lost. Everybody reaches it by
// InfoGameplayController::instance->levelLogic.
class LevelLogic : public Component {
 public:
  static inline Event<> LevelLoaded;      // it can be reached; its data are still to come
  static inline Event<> LevelDataLoaded;  // its enemies stand ready
  static inline Event<> PlayerSpawned;    // at the start, and after each continue
  static inline Event<> LevelStarts;      // the first enemy is on its way

  static inline bool IsBossInLevel = false;
  static inline std::array<SpawnRegion, 9> levelSpawnRegions;  // row by row, from the top left
  // Islands keep above what drives, and out of a boss's way.
  static inline float minYIslandSpawnLevel = 0.2f, maxXIslandSpawnLevel = 0.81f;

  Ref<LevelProjectileControll> projectileControl;
  Ref<LevelPresentsControll> presentsControl;
  Ref<LevelShieldControll> shieldControll;
  Ref<LevelSkillManager> skillManager;  // may be none
  Ref<LevelPetControl> levelPetControl;
  Ref<ILevelDisplay> mainLevel;
  Ref<SceneObject> clearZone;  // a template; may be none
  Ref<BackgroundController> backgroundController;
  Ref<GoldOfferData> previewOfferData;
  FIELDS(LevelLogic, Component, projectileControl, presentsControl, shieldControll, skillManager, levelPetControl,
         mainLevel, clearZone, backgroundController, previewOfferData)

  bool IsGameEnded = false;  // won or lost, until a continue
  Ref<LevelData> currentLevelData;

  bool IsBossAppears() const { return isBossAppears; }
  Ref<WeaponController> GetCurrentPlayer() const { return currentPlayerController; }
  std::vector<Ref<WeaponController>> GetAllEnemys() const;
  Ref<Sprite> GetIslandSprite(const std::string& name) const;
  virtual GameSeason GetLevelSeason() const {
    return currentLevelData ? currentLevelData->daySeason : GameSeason::Summer;
  }
  virtual int GetTotalWeaponCount() const { return currentLevelData->GetTotalWeaponCount(); }

  static Vector2 GetFlySpawnPoint(float flyAttitude);  // just beyond the enemies' edge of the view
  static Vector2 GetParasiteSpawnPosition();           // of one that has no host
  // Which of the display's entrances a boss has.
  static int GetBossByController(const WeaponController& controller);

  // The player's weapon is lost, or his time or his shots have run out.
  virtual void PlayerKilled();
  void WinLevel() { LevelFinished(true); }
  // Brings the next wave when this one has fallen; true when there is none.
  bool CheckLevelCompletion();
  // One projectile of the player has destroyed its second, third … enemy.
  virtual void MultiKill(int number);
  // Gold of this level, which is the player's at once.
  void SetMoney(int moneyAmount);
  void UnlockBossAchievemnt(AchievementType type);

  void PauseGame();
  // Takes back what an offer has shown in the level.
  void SpecialOfferClosed();
  OPERATIONS(Component, PauseGame, SpecialOfferClosed)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;
  virtual Vector2 GetSpawnPosition(EnemySpawnRegions overridedRegions);  // for an island; it may be taken

 protected:
  using EnemyPool = std::deque<Ref<SceneObject>>;
  static constexpr float noLane = 999;
  static constexpr float retryDelay = 0.25f;  // after an enemy has found no place

  // The start
  virtual void LoadLevelData();
  virtual void GenerateEnemiesPools();
  // Its slot stays without a name when there is no such template.
  void GeneratePool(size_t slot, const std::string& weaponName, int size);
  void LoadIslandsSprites(GameSeason season);
  void SpawnPlayer(bool isRespawn);
  void PreparePlayerProjectiles();
  void PrepareEquippedTowerWeaponsPool();
  Routine DelayStartLevel();

  // Wind, rain and light, in LevelLogicWeather.cpp
  void EnableRainOnLevel();
  std::string CheckLevelWind() const;
  void CreateLevelWindParticles(const std::string& name);
  void SetupLevelWind(const std::vector<LevelWindSettings>& settings);
  void ChangeWindSettings(const std::vector<LevelWindSettings>& settings, int waveNum);
  Routine EnableNightMode();
  Routine SetSpotlight();

  // Bonus fliers, in LevelLogicBonuses.cpp
  virtual void LoadBirdTemplates();
  virtual float GetBirdSpawnTime();
  void BeginBonusSpawn(const BonusSpawnSettings& settings) { StartRoutine(BirdSpawn(settings)); }
  Routine BirdSpawn(
      BonusSpawnSettings settings);  // planned along the kills; without a plan, or with owls alone, by chance
  Routine BirdSpawnRandom();
  void SetAndInitializeBird(BonusSettings bonus);
  bool HasKilledShare(float share) const;

  // Waves, in LevelLogicWaves.cpp. A typeIndex is the place of an entry in the lists of the wave.
  void LoadWaveData();
  void ClearWaveEntries();
  void AddWaveEntry(const LevelWaveCatapult& entry);
  virtual bool CanSpawnNewEnemy() { return true; }
  bool CheckIfBossInWave();
  virtual void CheckIfGroundInWave();
  virtual int GetWeaponIndexInGlobalPool(int waveIndex);  // -1 when the entry has no pool
  // The one that has rested longest. None while all are in the fight or still lie about.
  virtual Ref<SceneObject> GetCatapultFromPool(int typeIndex);
  Ref<EnemyWeaponController> TakeUnit(int typeIndex);  // without one, the next attempt comes soon
  Ref<EnemyWeaponController> FirstOfPool(int typeIndex);
  // Gives a unit the settings of its entry, and counts it as alive.
  void EnlistUnit(int typeIndex, EnemyWeaponController& unit);

  // Where units appear, in LevelLogicPlaces.cpp
  static void SetSpawnRegions();
  virtual bool CheckSpawnPlace(int typeIndex, Ref<EnemyWeaponController> weaponController, Vector2 spawnPosition,
                               const std::vector<int>& ignoreIds, bool checkBounds, bool checkProjectiles);
  static void ClearSpawnPlace(const CapsuleCollider& capsule, Vector2 position);
  void SpawnOneIslandEnemy(int typeIndex);
  void SpawnOneFyingWeapon(int typeIndex);
  void SpawnOneIslandParasiteEnemy(int typeIndex);
  static std::optional<Vector2> PlaceOnHost(const EnemyWeaponController& parasite, const EnemyWeaponController& host);

  // The ground, in LevelLogicLanes.cpp
  struct GroundRoute {
    float from, to;  // shares of the view's width
  };
  virtual void SpawnOneGroundEnemy(int typeIndex);
  // Without one, the next attempt comes soon.
  std::optional<GroundRoute> FindGroundRoute(Ref<EnemyWeaponController> unit, int typeIndex);
  void SendAlongGround(int typeIndex, EnemyWeaponController& unit, GroundRoute route);
  // Takes a lane for the unit, and gives its share of the view's width, or noLane.
  float MultipleGroundHandling(bool haveTeleport, Ref<EnemyWeaponController> weapon, int typeIndex);
  void FreeLanes(Ref<EnemyWeaponController> unit);

  // Kills and the end, in LevelLogicEnd.cpp
  virtual void EnemyKilled(const Hashtable& args);
  virtual void RemoveEnemyFromWave(WeaponController& weapon);
  void RewardMultiKill(int number);
  virtual void LevelFinished(bool isWin);
  static void LetEnemyCheer(WeaponController& enemy);
  virtual void ContinueGame();
  void TakeBackEnemies();
  void RespawnPlayer();
  void GiveContinueBonus();
  static void Bless(BoosterId bonus, RangedFloat duration);

  // The registry's list, which all who aim at enemies read.
  static std::vector<Ref<EnemyWeaponController>>& enemysOnScreen();

  bool spawnInProcess = false;
  float nextSpawnDelay = 0;  // what is left of it
  Ref<WeaponController> currentPlayerController;
  int levelWaveCount = 0, levelWaveIndex = 0;
  std::vector<std::string> weaponInLevelNames;
  std::vector<EnemyPool> WeaponPools;  // one for each of these names
  Ref<Additional::Obstacle::ObstaclesController> obstaclesController;
  std::map<std::string, Ref<Sprite>> islandsSprites;
  std::vector<Ref<SceneObject>> bonusBirdObjects;  // by BonusType

  // The current wave
  float waveSpawnDelay = 0, multipleSpawnDelay = 0, nextWaveSpawnDelay = 0;
  int allowedEnemyCountOnScrren = 0;
  bool orderedSpawn = false;
  int groundCatapultsInWave = 0;
  bool minLevelSetted = false;                   // its bounds for islands are known
  std::string thisKillEndLevel, unlimitedSpawn;  // names of weapons, or empty

  // Its entries, each at the same place in all lists
  std::vector<std::string> weaponsInWave;
  std::vector<EnemySpawnRegions> spawnRegionsInWave;
  std::vector<int> weaponCountInWave;  // still to come
  std::vector<int> weaponCountPerMomentInWave, weaponUpgradeInWave;
  std::vector<int> maxWeaponCountInWave, currentEnemyCountInWave;  // alive at once
  std::vector<bool> weaponIsStupid, weaponIsShootInPlayer;
  std::vector<Ref<SceneObject>> weaponPhysicsPath;

  std::array<float, 3> groundVehiclesSpawnPoints{0.85f, 0.65f, 0.45f};  // the lanes, from far to near
  std::array<Ref<EnemyWeaponController>, 3> spawnedGroundCatapults;     // who holds them
  bool nextSpawnGround = false, nextSpawnFlying = false, nextSpawnParasite = false;
  bool isBossAppears = false;
  RoutineHandle enemySpawnRoutine;

 private:
  Routine StartLevel();
  void PrepareLevel();
  void BringPlayer();
  void BeginFight();
  void SetFogInLevel();

  Routine SpawnEnemies();
  void SpawnOneEnemy();
  std::vector<int> ReadyEntries() const;
  static bool HasOwnIsland(const EnemyWeaponController& unit);
  void SpawnEntry(int typeIndex, const std::vector<int>& ready);
  int ChooseLane(bool haveTeleport);
  int MakeRoomInFarLane();

  void PayAndCount(EnemyWeaponController& unit);
  void TakeOffField(EnemyWeaponController& unit);
  int ReleaseFromEntry(const WeaponController& unit);
  void ScheduleVictoryPoses();
  Routine ContinueAfterLoss();

  void OnBossShown(int) { isBossAppears = true; }
  void OnBossHidden(int) { isBossAppears = false; }
  void EndEntranceOfKilledBoss(const Hashtable& args);
  void OnCurrencyClicked(::UI::CurrencyPanelsBase::ACurrencyPanel::ClickedEventArgs& args);

  std::map<int, int> entryOfUnit;  // by the ids of the live ones: two entries may bring the same weapon
};

}  // namespace Logic::Global
