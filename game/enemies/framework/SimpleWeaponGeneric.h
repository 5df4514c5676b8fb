#pragma once
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"

namespace Logic::Weapon {

using UniversalWeapon::UniversalWeaponBase;

// The usual enemy: parts, a crew and weapon modules, all found below it. It begins to shoot when it comes into view, and is lost with a
// critical part, its last stickman or its last module.
//
// What it is made of stands in its template. A kind derives from this only for what is particular to it:
//   void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override { bulletShell->Play(); }
class SimpleWeaponGeneric : public WeaponGeneric, public IEnemyWeapon, public ICharacterInWeapon, public UniversalWeapon::IUniversalWeaponBase {
  FIELDS(SimpleWeaponGeneric, WeaponGeneric)

 public:
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl, ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart& part, float hitForce) override;
  void CharacterKilled(Character::CharacterBase& character) override;

  std::vector<Ref<Character::CharacterBase>> GetAllCharacters() const override { return weaponCharacters; }
  WeaponGeneric& GetWeaponGeneric() override { return *this; }
  bool IsGameEnded() const override { return isGameEnded; }

  const std::string& CatapultName() const override { return catapultName; }
  int CatapultUpgrade() const override { return catapultUpgrade; }
  bool WeaponIsStupid() const override { return weaponIsStupid; }
  void SetCatapultName(const std::string& name) override { catapultName = name; }
  void SetCatapultUpgrade(int level) override { catapultUpgrade = level; }
  void SetWeaponStupidChance(bool isStupid) override { weaponIsStupid = isStupid; }
  void SetWeaponCooldown(float, float) override {}  // its modules have their own
  void StartWeaponAI() override {}                  // nor do they start before they are in view

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 private:
  bool CheckShowed() const;
  void StartShooting();
  bool CheckAllWeaponsDestroyed() const;
  void GameEnded(bool isWin);
  void GameContinued();

  std::vector<Ref<Character::CharacterBase>> weaponCharacters;
  std::vector<Ref<UniversalWeaponBase>> listOfWeapons;
  std::string catapultName;
  int catapultUpgrade = 0;
  bool weaponIsStupid = false;
  int currentWeaponCharacters = 0;  // alive
  bool isShowed = false;            // in this life
  bool isGameEnded = false;
};

}  // namespace Logic::Weapon
