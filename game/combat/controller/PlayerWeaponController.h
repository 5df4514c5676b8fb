#pragma once
#include "game/combat/controller/WeaponController.h"

class BoxCollider;
enum class ShieldType : int;
namespace Logic::Towers {
class Tower;
class TowerPart;
}  // namespace Logic::Towers

// The player's weapon in a level, on the tower that it brings along. Its end is the level's.
class PlayerWeaponController : public WeaponController {
 public:
  Ref<Transform> towerSpawnPoint;
  Ref<BoxCollider> detentCollider;
  FIELDS(PlayerWeaponController, WeaponController, towerSpawnPoint, detentCollider)

  // The steps of its life, for a mode that has other ones. Each may be empty.
  std::function<void(Ref<Logic::Global::LevelLogic>)> DelegatedSpawnTower;
  std::function<void(Vector2)> DelegatedSpawnWeapon;
  std::function<void()> DelegatedWeaponDestroyed;
  // What they are unless somebody changes them.
  void SpawnTower(Ref<Logic::Global::LevelLogic> levelLogic);
  void InternalSpawnWeapon(Vector2 spawnPoint);
  void InternalWeaponDestroyed();

  void SetAsRespawned() { isRespawned = true; }  // after a continue
  void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                        Ref<Logic::Global::LevelProjectileControll> projectileControl) override;
  void BaseInitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                            Ref<Logic::Global::LevelProjectileControll> projectileControl);
  void SpawnWeapon(Vector2 spawnPoint) override;
  void WeaponDestroyed() override;
  void TowerDestroyed() { weapon->WeaponDestroyed(); }
  bool GetGameEndedStatus() const;

  Ref<Logic::Towers::Tower> GetTower() const { return weaponTower; }
  Ref<Logic::Towers::Tower> GetPlayerTower() const { return weaponTower; }
  std::vector<Ref<Logic::Towers::TowerPart>> GetTowerParts() const;  // none without a tower
  Ref<Transform> GetPlayerTowerShieldPosition() const;
  Ref<Transform> GetPlayerTowerShieldGeneratorPosition() const;
  Ref<Transform> GetShieldSpawnPosition(ShieldType type) const;
  bool CheckTowerShieldActive() const override;

  void PreviewTowerUpgrade(int upgrade);
  void PreviewWeaponUpgrade(int upgrade) { weapon->PreviewWeaponUpgrade(upgrade); }
  void RevertPreviewMode();

  void OnCreated() override;

 private:
  Ref<Logic::Towers::Tower> weaponTower;
  bool isRespawned = false;
};
