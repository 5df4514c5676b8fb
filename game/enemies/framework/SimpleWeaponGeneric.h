#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"

namespace Logic::Weapon {

using UniversalWeapon::UniversalWeaponBase;

// The usual enemy: parts, a crew and weapon modules, all found below it. It begins to shoot when it comes into view,
// and is lost with a critical part, its last stickman or its last module.
//
// What it is made of stands in its template. A kind derives from this only for what is particular to it:
//   void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override {
//   bulletShell->Play(); }
class SimpleWeaponGeneric : public WeaponGeneric,
                            public IEnemyWeapon,
                            public ICharacterInWeapon,
                            public UniversalWeapon::IUniversalWeaponBase {
 public:
  FIELDS(SimpleWeaponGeneric, WeaponGeneric, weaponCharacters)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void CharacterKilled(Character::CharacterBase& character) override;

  WeaponGeneric& GetWeaponGeneric() override { return *this; }
  bool IsGameEnded() const override { return isGameEnded; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  std::vector<Ref<UniversalWeaponBase>> listOfWeapons;

 private:
  bool CheckShowed() const;
  void StartShooting();
  bool CheckAllWeaponsDestroyed() const;
  void GameEnded(bool isWin);
  void GameContinued() { isGameEnded = false; }  // its modules go on by themselves

  bool isShowed = false;  // in this life
  bool isGameEnded = false;
};

}  // namespace Logic::Weapon
