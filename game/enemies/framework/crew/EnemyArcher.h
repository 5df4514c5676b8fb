#pragma once
#include "game/enemies/framework/crew/EnemyCharacter.h"

namespace Logic::Weapon::Archer {

// A group of archers and spearmen. What becomes of their cover is nothing to it.
class EnemyArcher : public EnemyCharacter {
  FIELDS(EnemyArcher, EnemyCharacter)

 public:
  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void PartDestroyed(bool /*isCritical*/) override {}
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
};

}  // namespace Logic::Weapon::Archer
