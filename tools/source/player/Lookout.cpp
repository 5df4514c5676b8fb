/*
 * Picks what to shoot at, spots shots on their way to the player, and measures the health of his
 * side. Look first follows the chosen target, then at intervals lets Choose weigh everything in
 * view by reluctance: distance plus additions for its kind, for a change of target and for shots
 * already spent. Tire fills that tally, so a target that won't fall slowly loses its appeal.
 * Choose, Health and SeesShotComing use OwnWeapon without asking, so callers must first see that
 * there is one.
 */
#include "tools/source/player/Lookout.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace AutoPlay {

namespace {
constexpr float secondsBetweenChoices = 0.3f, secondsToJudgeSpeed = 0.25f;
constexpr float nearestAhead = 5;
// How much farther away a target seems, in units.
constexpr float forSideParts = 45, forThings = 60, forBonuses = 30, forLoneSoldiers = 50, forEachShot = 7,
                forChangingTarget = 12;

Vector2 MiddleOf(const SceneObject& object) {
  Ref<Collider> shape = object.Get<Collider>();
  // The collider's centre is preferred, as an object's position need not lie in the middle of its
  // shape.
  return shape && shape->Enabled() ? shape->Bounds().Center() : Vector2(object.transform.Position());
}

bool IsInView(Vector2 place) { return Camera::Main()->View().Contains(place); }

bool CanBeHurt(const WeaponPart& part) {
  if (part.GetWeaponSide() == GameSide::Player1 || part.IsDestroyed() || part.isInvulnerability) return false;
  // Parts of a weapon that is already destroyed are left out, but a part with no weapon at all can
  // still be a target.
  return part.IsAnyShieldPartDestroyed() && !(part.WeaponBase() && part.WeaponBase()->IsDestroyed());
}

Ref<WeaponController> UnitOf(const WeaponPart& part) {
  // Null marks a mere thing, which Choose ranks behind the parts of a unit.
  return part.WeaponBase() ? part.WeaponBase()->WeaponController() : nullptr;
}
}  // namespace

Ref<WeaponPart> Lookout::OwnWeapon() {
  Ref<Logic::Weapon::WeaponGeneric> weapon;
  if (TankModeLevelLogic::Instance)
    weapon = TankModeLevelLogic::Instance->PlayerWeapon();
  else if (InfoGameplayController::instance && InfoGameplayController::instance->playerWeaponController)
    weapon = InfoGameplayController::instance->playerWeaponController->weapon;
  // Null also stands for a weapon that is destroyed, inactive or without parts, so the front below
  // always exists.
  if (!weapon || weapon->IsDestroyed() || !weapon->object.IsActive() || weapon->weaponParts.empty()) return nullptr;
  return weapon->weaponParts.front();
}

bool Lookout::SeesShotComing(Random& chance, float watchful) {
  constexpr float warningTime = 0.9f;
  Vector2 own = OwnWeapon()->transform.Position();
  std::map<int, bool> coming;
  for (const auto& shot : InfoGameplayController::instance->enemysProjectiles) {
    if (!shot || !shot->object.IsActive() || !IsInView(shot->transform.Position())) continue;
    Vector2 way = own - Vector2(shot->transform.Position());
    // Only the speed towards the weapon counts. From 18 units away, a shot closing in at 25 units
    // a second would cover 22.5 in the warning time and is coming; at 15 it would cover 13.5 and
    // is not.
    if (Dot(shot->GetBody()->Velocity(), way.Normalized()) * warningTime <= way.Length()) continue;
    auto known = shotsComing.find(shot->object.Id());
    // Whether he notices a shot is drawn once and then remembered. Drawn anew at each look, nearly
    // every shot would be noticed sooner or later.
    coming[shot->object.Id()] = known != shotsComing.end() ? known->second : chance.Chance(watchful);
  }
  // Shots that are gone or have turned away drop out here, so the map does not grow.
  shotsComing = std::move(coming);
  return std::ranges::any_of(shotsComing, [](const auto& shot) { return shot.second; });
}

std::vector<Ref<TankModeGroundTrap>> Lookout::Gates() {
  std::vector<Ref<TankModeGroundTrap>> gates = FindAll<TankModeGroundTrap>();
  std::erase_if(gates, [](const Ref<TankModeGroundTrap>& trap) {
    // The test for no parts has to stand before the call to front; Choose relies on it as well.
    return trap->IsDestroyed() || trap->parts.empty() ||
           trap->parts.front()->object.Layer() != Layers::Number("Obstacle");
  });
  return gates;
}

bool Lookout::IsBattered() {
  auto isCracked = [](const auto& part) {
    constexpr float cracked = 0.6f;
    // A part at zero is lost rather than cracked: 50 of 100 counts, 0 of 100 does not.
    return part->GetHealth() > 0 && part->GetHealth() < cracked * part->GetMaxHealthWithMultiplier();
  };
  Ref<Logic::Towers::Tower> tower = InfoGameplayController::instance->playerTower;
  return (tower && std::ranges::any_of(tower->partsTower, isCracked)) ||
         std::ranges::any_of(FindAll<WeaponPart>(), [&](const Ref<WeaponPart>& part) {
           return part->GetWeaponSide() == GameSide::Player1 && isCracked(part);
         });
}

void Condition::Lower(const Condition& other) {
  // Each share keeps its own lowest value, so the three may come from different moments.
  weapon = std::min(weapon, other.weapon);
  crew = std::min(crew, other.crew);
  base = std::min(base, other.base);
}

Condition Lookout::Health() {
  Condition left;
  // A share can only sink, and not below 0: at 0.7, a health of 0.9 leaves it alone and 0.4 lowers
  // it to 0.4. The weakest critical part thus decides.
  auto weaken = [](float& share, float health) { share = std::clamp(health, 0.0f, share); };
  for (const Ref<WeaponPart>& part : FindAll<WeaponPart>())
    if (part->GetWeaponSide() == GameSide::Player1 && part->isCriticalPart)
      weaken(part->GetAbove<ITankModeTankPlatform>() ? left.base : left.weapon,
             part->GetHealth() / part->GetMaxHealthWithMultiplier());
  // Here the best one counts, unlike with the parts: gunners at 0.2 and 0.8 give the crew 0.8.
  // With no gunner at the weapon it is taken as 1.
  std::optional<float> fittest;  // of two gunners one fires on alone
  for (const auto& gunner : InfoGameplayController::instance->playerCharacters)
    if (gunner && gunner->ParentWeapon() == OwnWeapon()->WeaponBase())
      fittest = std::max(fittest.value_or(0), gunner->StickmanHP() / gunner->stickmanMaxHP);
  weaken(left.crew, fittest.value_or(1));
  if (Ref<Logic::Towers::Tower> tower = InfoGameplayController::instance->playerTower)
    for (const Ref<Logic::Towers::TowerPart>& block : tower->GetAllCriticalParts())
      weaken(left.base, block->CurrentHealth() / block->GetMaxHealthWithMultiplier());
  return left;
}

void Lookout::Look(float now) {
  // Following comes before choosing, because Choose carries over the place and speed of a target
  // that it picks again.
  Follow(now - std::exchange(lastLook, now));
  if (now < nextChoice) return;
  nextChoice = now + secondsBetweenChoices;
  Choose();
}

// The eye needs a moment to judge a speed, and so is fooled by what turns.
void Lookout::Follow(float seconds) {
  if (!chosen) return;
  // Until the next choice there is then no target at all, rather than one that has vanished.
  if (!chosen->object || !chosen->object->IsActive()) return chosen.reset();
  Vector2 way = MiddleOf(*chosen->object) - chosen->place;
  chosen->place += way;
  // At 60 frames a second each look takes in about a fifteenth of the newly seen speed: a target
  // that jumps from rest to 6 units a second is first judged at 0.4. With no time passed there is
  // nothing to divide by.
  if (seconds > 0) chosen->velocity = Lerp(chosen->velocity, way / seconds, seconds / secondsToJudgeSpeed);
}

void Lookout::Choose() {
  Vector2 own = OwnWeapon()->transform.Position();
  std::optional<Target> best;
  float least = INFINITY;
  auto consider = [&](Target target, float reluctance) {
    if (target.place.x < own.x + nearestAhead || !IsInView(target.place)) return;
    bool isChosen = chosen && chosen->object == target.object;
    auto spent = shotsSpent.find(target.object->Id());
    // A chosen critical part 30 units away with 2 shots spent on it comes to 30 + 14 = 44. A fresh
    // one at 31 comes to 31 + 12 = 43 and takes over.
    reluctance += Distance(own, target.place) + (isChosen ? 0 : forChangingTarget);
    if (spent != shotsSpent.end()) reluctance += spent->second * forEachShot;
    if (reluctance >= least) return;
    least = reluctance;
    // The new candidate has no speed yet, so the old record is kept for the same object; otherwise
    // each choice would wipe out what Follow has learned.
    best = isChosen ? *chosen : target;
  };
  for (const Ref<WeaponPart>& part : FindAll<WeaponPart>()) {
    if (!CanBeHurt(*part)) continue;
    Ref<WeaponController> unit = UnitOf(*part);
    consider({.object = part->object,
              .place = MiddleOf(part->object),
              .velocity = {},
              .isUnit = static_cast<bool>(unit),
              .isBoss = unit && part->CheckIsBoss(),
              .isOnGround = !unit || unit->CheckGroundWeapon()},
             !unit                  ? forThings
             : part->isCriticalPart ? 0
                                    : forSideParts);
  }
  for (const Ref<TankModeGroundTrap>& gate : Gates())
    consider({.object = gate->parts.front()->object, .place = MiddleOf(gate->parts.front()->object), .velocity = {}},
             forThings);
  for (const auto& soldier : InfoGameplayController::instance->aliveEnemyCharacters) {
    if (!soldier || !soldier->object.IsActive()) continue;
    if (Ref<Collider> body = soldier->object.GetBelow<Collider>())
      consider({.object = body->object, .place = MiddleOf(body->object), .velocity = {}, .isUnit = true},
               forLoneSoldiers);
  }
  if (best && best->isBoss) {  // no time for bonuses
    chosen = best;
    return;
  }
  // A bonus that has had a shot is not considered again, even if it is the present target.
  for (const Ref<Logic::Additional::BaseBonus>& bonus : FindAll<Logic::Additional::BaseBonus>())
    if (Ref<Collider> body = bonus->object.GetBelow<Collider>();
        body && body->Enabled() && !shotsSpent.contains(body->object.Id()))
      consider({.object = body->object, .place = MiddleOf(body->object), .velocity = {}, .isBonus = true}, forBonuses);
  // With nothing fit to shoot at, this clears the choice.
  chosen = best;
}

void Lookout::Tire(float shots) {
  // The tally goes by object, so it outlasts a change of target and still counts when he comes
  // back to this one.
  if (chosen && chosen->object) shotsSpent[chosen->object->Id()] += shots;
}

}  // namespace AutoPlay
