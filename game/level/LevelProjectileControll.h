#pragma once
#include <array>
#include <deque>
#include <map>

#include "game/combat/projectile/BaseProjectile.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"

class LevelScene_ProjectileControlSlot;
class LevelScene_ProjectileSelectPanel;
class RectTransform;
class ScrollView;
class WeaponData;
namespace Logic::UI::WeaponTestDrive {
class UIWeaponTestDriveFacade;
}

namespace Logic::Global {

class LevelLogic;

// Owns every projectile of a level. Each kind has a queue that is made when the level begins; one that is handed out
// goes to its end at once, so that nothing is made in play, and the oldest comes round again when all are flying.
// The player has three slots: 0 for his weapon's own projectile, 1 and 2 for bought ones.
class LevelProjectileControll : public Component {
 public:
  using Types = std::vector<ProjectileType>;
  using Handed = Ref<Projectile::BaseProjectile>;  // nothing when there is none, or none is ready

  Ref<SceneObject> stonePanelBackground;
  Ref<RectTransform> stonePanel;
  Ref<ScrollView> scrollbar;
  Ref<LevelLogic> levelLogic;
  Ref<Transform> enemyPoolHolder, playerPoolHolder, towerWeaponsPoolHolder, skillsPoolHolder;
  std::vector<Ref<LevelScene_ProjectileControlSlot>> uiControlSlots;
  Ref<LevelScene_ProjectileSelectPanel> projectileSelectPanel;
  Ref<Logic::UI::WeaponTestDrive::UIWeaponTestDriveFacade> testDriveUi;
  int sizeSpecialPool = 20, increasedSizeSpecialPool = 36, sizeSpecialHwacha = 60;
  float speedShowPanel = 0.25f;
  FIELDS(LevelProjectileControll, Component, stonePanelBackground, stonePanel, scrollbar, levelLogic, enemyPoolHolder,
         playerPoolHolder, towerWeaponsPoolHolder, skillsPoolHolder, uiControlSlots, projectileSelectPanel, testDriveUi,
         sizeSpecialPool, increasedSizeSpecialPool, sizeSpecialHwacha, speedShowPanel)

  Event<> BonusLevelProjectilesSlotCountInitialized, BonusLevelProjectilesSlotCountChanged, ActiveSlotIndexChanged;
  bool selectPanelActive = false;
  // Shots that are left, in a bonus level; in slot 0 also those of a gift.
  int DefaultSlotCount = 0, FirstSlotCount = 0, SecondSlotCount = 0;

  // The pools of all but the player
  void PrepareTowerWeaponsPool(const Types& types);
  void PrepareSkillPool(const Types& types);
  void PrepareEnemyProjectilesPool(const Types& types);
  void DestroyEnemyProjectiles();  // those in flight too
  // Those that only enemies of this name shoot.
  void GenerateSpecialAIPool(const Types& types, const std::string& weaponName, bool needBiggerPool);
  virtual Handed GetProjectileFromTowerWeaponsPool(ProjectileType type);
  virtual Handed GetProjectileFromSkillsPool(ProjectileType type);
  virtual Handed GetProjectileFromAIPool();
  Handed GetSpecialProjectileFromAiPool(const std::string& catapultName);
  Handed GetSpecialProjectileFromAiPool(const std::string& catapultName, ProjectileType projectileType);
  Handed PeekSpecialProjectileFromAiPool(const std::string& catapultName, ProjectileType projectileType) const;

  // The player's slots, in LevelProjectileSlots.cpp
  void PreparePlayerProjectilesPool();
  virtual Ref<WeaponData> GetCurrentWeaponData() const;
  virtual std::pair<ProjectileType, ProjectileType> GetProjectilesInSlots() const;
  static constexpr int DefaultSlotIndex() { return 0; }
  int ActiveSlotIndex() const { return activeSlotIndex; }
  void ChangeSelectedSlot(int slotIndex);
  bool IsRecharged() const { return isPoolRecharged[activeSlotIndex]; }

  Handed GetProjectileFromPlayerPool();
  virtual Handed GetAdditionalProjectileFromPlayerPool();  // always of the weapon's own kind
  virtual Handed GetSpecialProjectileFromPlayerPool();     // of the active bought slot
  // The player has shot one: the next one must be loaded first.
  virtual void ProjectileShooted(GameSide side, bool isSpent);
  Routine StartRecharge(int poolIndex);
  virtual void MultiKill(int number);

  // A gift takes the place of the weapon's own projectile for so many shots; that one's type ends it.
  void ChangeDefaultProjectiles(ProjectileType newProjectileType, int count);
  bool IsDefaultProjectilesChanged() const { return isDefaultProjectilesChanged; }
  void OverrideProjectilesCountFotBonusLevel(int defaultSlot, int firstSlot, int secondSlot);

  bool BuyProjectile();  // for the active slot
  // Into an empty slot, or the one that was filled longest ago.
  void SetProjectileInSlotIngame(ProjectileType type);
  void ClearSlot(int slotIndex, bool beforeEquip);
  void ClearPool(int slotIndex);

  // The panel that equips them while time stands still, in LevelProjectilePanel.cpp
  void ShowHidePanel();
  OPERATIONS(Component, ShowHidePanel, ChangeSelectedSlot)

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  using Pool = std::deque<Ref<Projectile::BaseProjectile>>;
  using Pools = std::map<ProjectileType, Pool>;
  static constexpr int sizePool = 20, sizeBiggerPool = 60, sizeTowerWeaponsPool = 15;
  static constexpr ProjectileType emptySlot{};  // a stone

  virtual void GenerateSkillsPool(ProjectileType type);
  virtual void GenerateTowersWeaponPool(ProjectileType type);
  virtual void GenerateAIPool(ProjectileType type);
  virtual void GeneratePlayerPool();
  virtual void GenerateOnePlayerPool(ProjectileType type, int poolIndex, bool needBiggerPool);
  virtual void UpdatePoolInfo(ProjectileType type, int poolIndex);

  // Up to this size. False when the type has no template.
  bool Fill(Pool& pool, ProjectileType type, Ref<Transform> holder, int size);
  bool AddPool(Pools& pools, ProjectileType type, Ref<Transform> holder, int size);  // false when it is not new
  static Handed Rotate(Pool& pool);
  static Handed Rotate(Pools& pools, ProjectileType type);
  void ResetPlayerPools();
  Pool& PoolOfSlot(int slotIndex);
  int& CountOfSlot(int slotIndex);
  Ref<LevelScene_ProjectileControlSlot> UiSlot(int slotIndex) const;  // may be none

  Pool playersInitialPool;  // the weapon's own, while a gift takes their place
  Pool playersDefaultPool, playersFirstPool, playersSecondPool;
  std::array<bool, 3> isPoolRecharged{};
  std::array<float, 3> poolRechargeTime{};
  std::array<ProjectileType, 3> poolTypes{};
  Pools enemyProjectilePools, enemySpecialPools, towerWeaponsProjectilePools, skillProjectilePools;
  Types enemysProjectiles;  // those that have a common pool
  std::map<std::string, Types> specialProjectilesByEnemy;
  int activeSlotIndex = 0;
  int lastEquipedSlot = 1;  // the next to be replaced
  bool isDefaultProjectilesChanged = false;

 private:
  void GenerateOwnSlots(bool needBiggerPool);
  void GenerateBonusLevelSlots(bool needBiggerPool);
  bool HasShots(int slotIndex);
  void LeaveEmptyDefaultSlot();
  void SpendShot();
  void ReplaceDefaultProjectiles(ProjectileType type, int count);
  void RestoreDefaultProjectiles();
  void PrepareSelectPanel();
  void ShowPanel();
  void HidePanel();
  void SetPanelActive(bool active);

  TapRest panelRest;
};

}  // namespace Logic::Global
