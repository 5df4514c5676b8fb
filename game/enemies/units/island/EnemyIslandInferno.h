#pragma once
#include "game/combat/controller/WeaponController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

// Burns with a ray, which must not outlast it when a bubble carries it off.
class EnemyIslandInferno : public Logic::Weapon::SimpleWeaponGeneric {
 public:
  Ref<SceneObject> laser;
  FIELDS(EnemyIslandInferno, Logic::Weapon::SimpleWeaponGeneric, laser)

  void OnDisabled() override {
    SimpleWeaponGeneric::OnDisabled();
    if (!WeaponController() || !WeaponController()->isImprisonedInBubble) return;
    laser->SetActive(false);
    SoundsManager::StopSound("EnemyInferno_LaserAttack");
  }
};
