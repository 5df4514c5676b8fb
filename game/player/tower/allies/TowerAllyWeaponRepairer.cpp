/*
 * Uses the thrower's shooting cycle to heal. InitializeControl fetches the amounts and dresses
 * him, and Shoot later spends those amounts on the tower's parts and on the weapon standing there.
 * He inherits the prepare loop unchanged, so he too waits until there is an enemy and a target,
 * though he does nothing to it.
 */
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/data/records/weapon/TowerWeaponType.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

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
  SoundName healSoundName = "Pet_Medic_Healing";
  Ref<SceneObject> healthParticle;
  Clothe clothe;
  FIELDS(TowerAllyWeaponRepairer, TowerAllyWeaponThrower, healSoundName, healthParticle, clothe)

  void StopSound();
  OPERATIONS(Component, StopSound)

  void InitializeControl(Logic::Towers::TowerWeapon& towerWeapon) override;

 protected:
  void Shoot() override;

 private:
  // Picks the third entry both of the mending amounts and of the clothes; either list throws if it
  // is shorter.
  static constexpr int indexUpgrade = 2;
  void Dress();
  void PlayAnim();

  UpgradeSetting mending;
};

void TowerAllyWeaponRepairer::InitializeControl(Logic::Towers::TowerWeapon& towerWeapon) {
  TowerAllyWeaponThrower::InitializeControl(towerWeapon);
  // The healing effect belongs on the tower, not on him, and stays hidden until the first mending.
  healthParticle->transform.SetPosition(towerWeapon.parentTower->transform.Position());
  healthParticle->SetActive(false);
  Ref<TowerWeaponData> data = Logic::Global::PlayerTowerManager::instance->WeaponTypeToData(TowerWeaponType::Repairer);
  // The cast throws if the record for this type is not a repairer's, so wrong data shows at the
  // start and not in battle.
  mending = dynamic_cast<TowerWeaponRepairerData&>(*data).upgradeSetting.at(indexUpgrade);
  Dress();
}

void TowerAllyWeaponRepairer::Dress() {
  const ClothesSetData& set = *Logic::Global::ClothesManager::instance->towerWeaponRepairer.at(indexUpgrade);
  // Passes over a renderer that is not set, so a figure may lack some of the pieces.
  auto wear = [](Ref<SpriteRenderer> place, Ref<Sprite> piece) {
    if (place) place->sprite = piece;
  };
  wear(clothe.helmet, set.helmet());
  wear(clothe.body, set.body());
  wear(clothe.gloveRight, set.rightGlove());
  wear(clothe.gloveLeft, set.leftGlove());
  wear(clothe.shoulderRight, set.rightShoulder());
  wear(clothe.shoulderLeft, set.leftShoulder());
  wear(clothe.footLeft, set.leftBoot());
  wear(clothe.footRight, set.rightBoot());
  wear(clothe.shieldTop, set.shield());
  wear(clothe.shieldBottom, set.shield2());
  wear(clothe.weapon, set.weapon());
  wear(clothe.key, set.weapon2());
}

void TowerAllyWeaponRepairer::Shoot() {
  // The loop has waited for both already, but Shoot makes sure for itself, so a dead or frozen man
  // mends nothing.
  if (mainWeapon->IsKilled() || isFrozen) return;
  Logic::Towers::Tower& tower = *mainWeapon->parentTower;
  tower.RepairDestroyedTowerPartHP(mending.valueHPOnePart);
  tower.RepairTowerPartHP(mending.valueHPMultiplePart);
  for (const Ref<WeaponPart>& part : tower.playerWeapon->weapon->weaponParts) {
    // A destroyed part is first brought back, and then gets the same addition as the others.
    if (part->IsDestroyed()) part->RepairPart(mending.valueCatapultCoefficient);
    // With a valueHPMultiplePart of 20 and a coefficient of 0.5, a part at 30 is set to 30 + 20 *
    // 0.5 = 40.
    part->SetHealth(part->GetHealth() + mending.valueHPMultiplePart * mending.valueCatapultCoefficient);
  }
  PlayAnim();
}

void TowerAllyWeaponRepairer::PlayAnim() {
  SoundsManager::PlaySound(healSoundName, object.Id(), SoundRepeat::Once);
  // The number completes the state's name, as in Repairs_2, so the animator needs a state for each
  // number that can be drawn.
  animator->Play("Repairs_" + std::to_string(Random::Shared().Range(1, 4)));
  // Runs on the real clock, so the way back to idle is not tied to the game's own time.
  CallAfter(0.5f, Clock::Real, this, [this] { animator->Set("IsIdle", true); });
  // InitializeControl left the object inactive, so it is switched on before its particles play.
  healthParticle->SetActive(true);
  healthParticle->Get<ParticleSystem>()->Play();
}

// Name and id must match those in PlayAnim, or the sound would not be found.
void TowerAllyWeaponRepairer::StopSound() { SoundsManager::StopSound(healSoundName, object.Id()); }
