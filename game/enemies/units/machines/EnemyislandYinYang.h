#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

class Animator;

namespace Logic::Weapon {

// A gun of two kinds of shot. After each, its crew pushes a button, and a light shows what it was.
class EnemyislandYinYang : public SimpleWeaponGeneric {
 public:
  std::vector<Ref<SceneObject>> buttons;
  Ref<SceneObject> redLight, blueLight;
  Ref<Animator> animator;
  FIELDS(EnemyislandYinYang, SimpleWeaponGeneric, buttons, redLight, blueLight, animator)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>,
                           ProjectileType projectileType) override {
    CharactersPushRedButtons(projectileType);
  }

  void CharactersPushRedButtons(ProjectileType projectileType) { StartRoutine(PushButton(projectileType)); }

 private:
  Routine PushButton(ProjectileType projectileType);
  void SetCrewPushing(bool isPushing);
  void ShowButtons(bool areShown);
};

}  // namespace Logic::Weapon
