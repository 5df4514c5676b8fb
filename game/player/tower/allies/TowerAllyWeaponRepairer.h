#pragma once
#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Where the repairer wears his clothes; any may be missing.
struct Clothe {
  Ref<SpriteRenderer> helmet, body, gloveRight, gloveLeft, shoulderRight, shoulderLeft, footRight, footLeft, key,
      weapon, shieldTop, shieldBottom;
  RECORD(helmet, body, gloveRight, gloveLeft, shoulderRight, shoulderLeft, footRight, footLeft, key, weapon, shieldTop,
         shieldBottom)
};

// In place of shooting he mends the tower and the launcher on it.
class TowerAllyWeaponRepairer : public Logic::Towers::Weapon::TowerAllyWeaponThrower,
                                public Logic::Towers::Weapon::ITowerAllyCharacter {
 public:
  std::string healSoundName = "Pet_Medic_Healing";
  Ref<SceneObject> healthParticle;
  Clothe clothe;
  FIELDS(TowerAllyWeaponRepairer, TowerAllyWeaponThrower, healSoundName, healthParticle, clothe)

  void StopSound();
  OPERATIONS(Component, StopSound)

  void InitializeControl(Logic::Towers::TowerWeapon& towerWeapon) override;

 protected:
  void Shoot() override;

 private:
  static constexpr int indexUpgrade = 2;
  void Dress();
  void PlayAnim();

  UpgradeSetting mending;
};
