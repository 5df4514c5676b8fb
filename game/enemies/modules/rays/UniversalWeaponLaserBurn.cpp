/*
 * Decides where a shot is aimed and what one tick does to the thing it meets. ChooseTarget gives a
 * critical part of the player's weapon or a tower block, and nothing if there is neither, in which
 * case the tick is lost. Burn works on whatever the ray met first, which need not be the chosen
 * target, and follows a single branch; shields are passed on to BurnShield or BurnShieldSkill,
 * where isForceDeactivateShields matters.
 */
#include "game/core/events/GameEventType.h"
#include "game/enemies/modules/rays/UniversalWeaponLaser.h"

#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/rechargeable/ForceHybridShield.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/rays/LaserWeapon.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::UniversalWeapon {

namespace {

std::optional<Vector2> AnyCriticalPartOfPlayer() {
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  if (!player || !player->weapon) return {};
  // Thanks to the shuffle, the first critical part found is a random one of them.
  for (const Ref<WeaponPart>& part : Helper::ShuffleArray(player->weapon->weaponParts))
    if (part && part->isCriticalPart) return Vector2(part->transform.Position());
  return {};
}

}  // namespace

// Where there is none of the kind that it prefers, the other will do: a tank has no tower.
std::optional<Vector2> UniversalWeaponLaser::ChooseTarget() const {
  std::optional<Vector2> weapon = AnyCriticalPartOfPlayer();
  // With isStupid set the preference is dropped, and the weapon's part is only the fallback for a
  // missing tower.
  if (weapon && isAttackOnlyPlayerCriticalParts && !isStupid) return weapon;
  std::optional<Vector2> tower = ChooseTowerPart();
  return tower ? tower : weapon;
}

std::optional<Vector2> UniversalWeaponLaser::ChooseTowerPart() const {
  constexpr size_t mostDraws = 102;
  std::vector<Ref<SceneObject>> blocks = Helper::ShuffleArray(InfoGameplayController::instance->towerParts);
  std::erase_if(blocks, [](const auto& block) { return !block || !block->IsActive(); });
  // An empty list has to leave here, for the unsigned 0 - 1 below would wrap round to a huge
  // index.
  if (blocks.empty()) return {};
  // The last candidate is taken untested, so a place comes back even when no block suits. Of 5
  // blocks, 0 to 3 are tested and 4 is the fallback; of 500, the search ends at index 101.
  size_t drawn = 0, last = std::min(blocks.size(), mostDraws) - 1;
  while (drawn < last && !IsAvailableTowerPart(*blocks[drawn])) drawn++;
  return Vector2(blocks[drawn]->transform.Position());
}

bool UniversalWeaponLaser::IsAvailableTowerPart(const SceneObject& towerPart) const {
  Vector2 place = towerPart.transform.Position();
  if (place.x < InfoGameplayController::instance->HorizontalExtendLeft() || !towerPart.IsActive()) return false;
  // Only a weapon with isStupid set passes over the blocks in the player's zone.
  return !isStupid || !Helper::IsPointInPlayerZone(place);
}

void UniversalWeaponLaser::Burn(const Collider& target) {
  const SceneObject& thing = target.object;
  float damage = GetCurrentDamage();
  // A branch needs both the component and the tag. A thing that has just one of them goes on to
  // the next test, and takes no damage if none fits.
  if (auto gun = thing.Get<Towers::TowerWeaponPart>(); gun && thing.HasTag("TowerWeapon")) {
    gun->HitOutside(damage, false, nullptr);
  } else if (auto block = thing.Get<Towers::TowerPart>(); block && thing.HasTag(Tags::TowerPart)) {
    block->HitValueCheck(damage, false);
  } else if (thing.HasTag(Tags::Shield)) {
    BurnShield(target);
  } else if (auto limb = thing.Get<Character::CharacterPart>(); limb && thing.HasTag(Tags::CharacterPart)) {
    // A limb on the AI's side still stops the beam and uses up the tick, but is not hurt.
    if (limb->CharacterController()->GameSide() != GameSide::AI)
      limb->CharacterHitOutside(damage, DamageType::Unknown, nullptr, false, false, this);
  } else if (auto pet = thing.Get<PetPart>(); pet && pet->weaponGeneric && thing.HasTag(Tags::PlayerPetPart)) {
    pet->weaponGeneric->TakeDamage(damage);
  } else if (auto part = thing.Get<WeaponPart>(); part && thing.HasTag(Tags::CatapultPart)) {
    if (part->GetWeaponSide() == GameSide::AI) return;
    part->PartHit(this, damage, false, false);
    if (isLaserReleased) EventManager::TriggerEvent(GameEventType::ON_WEAPONPART_LAZER_HIT);
  } else if (thing.HasTag(Tags::TowerShieldSkill)) {
    BurnShieldSkill(thing);
  }
}

void UniversalWeaponLaser::BurnShield(const Collider& target) const {
  Ref<Shield::ShieldBase> shield = LaserWeapon::ShieldOf(target);
  if (!shield) return;
  // Without force the shield loses one tick's damage; with it, it goes down at once, whatever the
  // damage. The hybrid kind is tested first because it has a call of its own for this.
  if (!isForceDeactivateShields) return Shield::CircleRechargable::Burn(*shield, GetCurrentDamage());
  if (auto* hybrid = dynamic_cast<Shield::ForceHybridShield*>(shield.Get()))
    return hybrid->ExtraForceDeactivateShield();
  LaserWeapon::SwitchOff(*shield);
}

void UniversalWeaponLaser::BurnShieldSkill(const SceneObject& thing) const {
  // This shield is worn down by damage even when isForceDeactivateShields is set. Any other skill
  // is either switched off whole or, without that flag, left as it is.
  if (auto shield = thing.Get<Shield::EnergeticTowerShield>()) {
    shield->ShieldHit(GetCurrentDamage());
    shield->ShieldReact();
  } else if (auto skill = thing.Get<Skills::SkillBase>(); skill && isForceDeactivateShields) {
    skill->DeactivateSkill();
  }
}

}  // namespace Logic::Weapon::UniversalWeapon
