#pragma once
#include "runtime/object/SceneObject.h"

class BonusLevelData;
class PlayerWeaponController;
class SpriteRenderer;
enum class GameSeason : int;

namespace Logic::Towers {

class TowerGates;
class TowerPart;
class TowerSpecialWeaponController;
class TowerWeapon;

// What the player's weapon stands on. It is built of blocks, and falls with the first critical one: then the weapon is
// lost too.
class Tower : public Component {
 public:
  using Blocks = std::vector<Ref<TowerPart>>;
  using Weapons = std::vector<Ref<TowerWeapon>>;

  static inline Event<> PlayerTowerSpawned;

  Blocks partsTower;  // all below it, unless content names them
  Ref<Transform> shieldPosition, shieldGeneratorPosition, lampPosition, spotlightPos;
  Ref<Transform> front;  // how far it reaches on the ground
  Ref<SpriteRenderer> parapet;
  std::vector<Ref<Transform>> towerWeaponsSlots;
  std::vector<Ref<TowerSpecialWeaponController>> specialWeaponSlots;
  FIELDS(Tower, Component, partsTower, shieldPosition, shieldGeneratorPosition, lampPosition, spotlightPos, front,
         parapet, towerWeaponsSlots, specialWeaponSlots)

  virtual void InitializeTower(PlayerWeaponController& playerWeapon, bool isRespawn);
  void PrepareTowerWeapons();
  void SetParapetBySeason(GameSeason season);
  void RefreshTowerParts();
  void TowerPartReset();  // the level lists all blocks again, fallen ones too

  // Damage: in full within the effective radius, and ever less beyond it.
  void RadiusDamage(Vector2 point, float maxDamage, float effectiveRadius, float maxDistance, bool isPenetrateShield);
  Blocks GetPartsInRadius(Vector2 point, float radius) const;
  Blocks GetAllCriticalParts() const;
  Routine EnableDamageMultiplier(float mul, float time);  // for the caller to start
  void DestroyAllParts();
  bool IsDestroyed() const { return isDestroyed; }
  bool IsGatesDestroyed() const;
  bool CheckShieldActive() const;  // that of the skill
  bool HasShield() const;          // that, or the barrier
  float damageMultiplier = 1;

  // Repairs; percentages are 0 to 100. Of fallen blocks, one comes back with each call.
  void RepairTowerPart(float healthPercent);
  void RepairDestroyedTowerPart(int healthPercent);
  void RepairTowerPartHP(float valueHP);
  void RepairDestroyedTowerPartHP(float valueHP);  // when none has fallen, the weakest gets it
  void RepairParts(const Blocks& parts, float healthPercentage);

  // What it carries
  const Weapons& GetTowerWeapons() const { return towerWeapons; }  // by mount, with the empty ones
  Weapons TowerWeaponsConsumable() const;
  Weapons TowerWeaponsSpecial() const;
  Weapons AllTowerWeapons() const;
  Ref<SceneObject> TowerSpotlight() const { return towerSpotlight; }
  void RegisterSpotlight(Ref<SceneObject> spotlight) { towerSpotlight = spotlight; }

  // While an offer shows what could be
  void PreviewTowerUpgrade(int upgrade);
  void RevertTowerPreview();
  void CancelWeaponPreview();
  void CancelSpecialWeaponPreview();

  void OnEnabled() override;
  void OnDisabled() override;

  Ref<PlayerWeaponController> playerWeapon;
  Ref<TowerGates> towerGates;

 private:
  void MountOwnWeapons();
  void MountLentWeapons(const BonusLevelData& level);
  void Mount(int slot, Ref<SceneObject> pattern);
  Ref<TowerPart> FirstFallenPart() const;

  Weapons towerWeapons;
  Ref<SceneObject> towerSpotlight;
  bool isDestroyed = false;
};

}  // namespace Logic::Towers
