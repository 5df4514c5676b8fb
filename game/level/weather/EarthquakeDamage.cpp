// What one impulse of an earthquake does to each side.
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/pets/PetGroundWeaponGeneric.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "game/level/controllers/LevelPetControl.h"
#include "game/level/night/DayNightController.h"
#include "game/level/night/SpotlightTower.h"
#include "game/level/weather/EarthquakeWorldEvent.h"
#include "game/level/weather/IShakenInFlight.h"
#include "game/monetisation/GameMessages.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/specials/TowerSpecialWeaponController.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Global::WorldEvents {

// Impulse() calls this once AdvanceForce() has set currentForceStep, so the damage follows the
// same curve as the shake of the camera. With damageAtMaximumForce at 100 and a curve value of
// 0.4, currentDamage is 40, and the multipliers for the sides are applied to that afterwards.
void EarthquakeWorldEvent::ApplyDamage() {
  currentDamage = forceIncrease.At(currentForceStep) * damageAtMaximumForce;
  // Where the curve gives zero or less, the impulse passes without a hit on anyone.
  if (currentDamage <= 0) return;
  for (const Ref<WeaponController>& enemy : InfoGameplayController::instance->levelLogic->GetAllEnemys())
    if (enemy) DamageEnemy(*enemy);
  DamagePlayer();
  DamageDefences();
  DamagePet();
}

void EarthquakeWorldEvent::DamageEnemy(WeaponController& enemy) {
  Ref<Weapon::WeaponGeneric> unit = enemy.weapon;
  // Only this enemy is skipped; the loop in ApplyDamage() goes on to the next.
  if (!unit)
    return GameMessages::SendMessage("There is no generic weapon in " + enemy.Name() + " for earthquake", false, false);
  // A flier is spared unless its unit also carries IShakenInFlight.
  if (enemy.CheckFlyingWeapon() && !unit->Get<IShakenInFlight>()) return;
  // IsCanDamge counts only for a unit that has a partForCheckWeaponCanGetDamage; one without it is
  // hit whatever the flag says. An enemy in a bubble is spared in either case.
  if ((unit->partForCheckWeaponCanGetDamage && !unit->IsCanDamge) || enemy.isImprisonedInBubble) return;
  // With currentDamage at 40 and the default multipliers, a ground enemy takes 40 * 1 * 1.25 = 50,
  // and a flier that is not spared takes 40.
  float damage = currentDamage * enemyDamageMultiplier * (enemy.CheckGroundWeapon() ? groundEnemyDamageMultiplier : 1);
  if (auto boss = unit->Get<Weapon::BossFiveStages>()) {
    // This boss is hurt through its active stages instead of its weapon parts. Each stage gets the
    // full damage twice, once for either value of the flag.
    for (const Ref<BossStage>& stage : boss->GetActiveStages()) {
      stage->StageHit(true, damage, nullptr);
      stage->StageHit(false, damage, nullptr);
    }
  } else {
    DamageParts(*unit, damage);
  }
  DamageCrew(*unit, damage);
}

// All shares are taken from currentDamage and not from each other: at 40, the defaults give 20 to
// the parts and the crew, and 30 to the tower.
void EarthquakeWorldEvent::DamagePlayer() {
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  if (!player) return;
  DamageParts(*player->weapon, currentDamage * playerDamageMultiplier);
  DamageCrew(*player->weapon, currentDamage * playerDamageMultiplier);
  if (Ref<Towers::Tower> tower = player->GetTower()) DamageTower(*tower);
}

void EarthquakeWorldEvent::DamageTower(Towers::Tower& tower) const {
  float damage = currentDamage * playerTowerDamageMultiplier;
  // This loop and the next run over copies, so a hit that takes something out of the tower's own
  // list cannot upset the iteration.
  for (const Ref<Towers::TowerPart>& block : std::vector(tower.partsTower))
    if (block) block->HitValueCheck(damage, true);
  for (const Ref<Towers::TowerWeapon>& weapon : std::vector(tower.GetTowerWeapons()))
    if (weapon) weapon->WeaponHit(damage, false, nullptr);
  for (const auto& slot : tower.specialWeaponSlots)
    if (slot && slot->relatedWeapon) slot->relatedWeapon->WeaponHit(damage, false, nullptr);

  Ref<DayNightController> night = DayNightController::instance;
  // The controller's spotlight takes the place of the tower's own. If there is a controller but it
  // has no spotlight, the tower's is not tried and nothing is hit here.
  Ref<SceneObject> light = night ? night->TowerSpotlight() : tower.TowerSpotlight();
  if (Ref<SpotlightTower> spotlight = light ? light->Get<SpotlightTower>() : nullptr) spotlight->CheckHP(damage);
}

void EarthquakeWorldEvent::DamageDefences() const {
  if (!LevelDefenceManager::instance) return GameMessages::SendMessage("No defence manager!", false, false);
  // Defences have no multiplier and take currentDamage as it is. The copy keeps the loop valid if
  // a hit changes the list.
  for (const auto& defence : std::vector(LevelDefenceManager::instance->groundDefences))
    if (defence) defence->DefenceHitted(currentDamage);
}

void EarthquakeWorldEvent::DamagePet() const {
  Ref<LevelPetControl> pets = InfoGameplayController::instance->levelLogic->levelPetControl;
  Ref<PetWeaponController> pet = pets ? pets->SpawnedPet() : nullptr;
  // Only a pet with a ground weapon is hurt.
  if (pet && pet->weaponGeneric && pet->weaponGeneric->Get<PetGroundWeaponGeneric>())
    pet->weaponGeneric->TakeDamage(currentDamage * playerPetDamageMultiplier);
}

void EarthquakeWorldEvent::DamageParts(Weapon::WeaponGeneric& unit, float damage) {
  if (!unit.CanTakeEarthquakeDamage) return;
  for (const Ref<WeaponPart>& part : std::vector(unit.weaponParts))
    if (part) part->PartHit(this, damage, true, false);
}

// Whoever holds a whole shield covers those after him too.
void EarthquakeWorldEvent::DamageCrew(Weapon::WeaponGeneric& unit, float damage) {
  // The cast gives null for a unit that carries no characters, and such a unit is left alone.
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(&unit);
  if (!unit.CanTakeEarthquakeDamage || !crewed) return;
  for (const Ref<Character::CharacterBase>& member : std::vector(crewed->GetAllCharacters())) {
    if (!member) continue;
    // This ends the loop and does not just skip one member, so the order of GetAllCharacters()
    // decides who is hit. If the second of three has his shield whole, only the first is hurt.
    if (!member->IsAnyShieldPartDestroyed()) return;
    member->CharacterHit(damage, nullptr, DamageType::Unknown, false, true);
  }
}

}  // namespace Logic::Global::WorldEvents
