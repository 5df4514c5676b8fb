/*
 * Freezes and hurts what lies around a projectile when it goes off. Detonate starts Spread, which
 * gathers the colliders in reach and hands each to Reach; that picks a handler by tag, and the
 * handlers report hits and kills to the projectile. Initialize has to come first, since the side
 * is read from the projectile. The mask flag and the list of frozen characters hold for a whole
 * burst and are cleared only by ResetEffect, which therefore has to run before each flight.
 */
#include "game/combat/detonation/FrozenEffect.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/frost/Frost.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/objects/Explosive.h"
#include "game/level/objects/ShieldGenerator.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "game/projectiles/frost/SnowballProjectile.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile::Effects {

namespace {
// Zero counts as not set, just like a negative number: own -1 with usual 5 gives 5, own 2 gives 2.
float OwnOrUsual(float own, float usual) { return own > 0 ? own : usual; }
}  // namespace

void FrozenEffect::Initialize(BaseProjectile& projectile) { parentProjectile = projectile; }

GameSide FrozenEffect::Side() const { return parentProjectile->GetLaunchedSide(); }

void FrozenEffect::ResetEffect() {
  isMaskAttached = false;
  frozenCharacters.clear();
  // Spread turns it on at its end, so a used projectile would otherwise start its next flight with
  // it on.
  if (pointEffector) pointEffector->SetEnabled(false);
}

void FrozenEffect::Detonate() {
  // Only the trigger is turned off; its radius is still read by Spread and MaskSize.
  zoneTrigger->SetEnabled(false);
  StartRoutine(Spread());
}

// Over several frames, so that a large burst stalls none.
Routine FrozenEffect::Spread() {
  Ref<SceneObject> effect = Frost::Burst(transform.Position(), Side());
  co_await NextFrame();
  if (!dynamic_cast<SnowballProjectile*>(parentProjectile.Get())) SoundsManager::PlaySound("Frozen_Explosion");
  co_await NextFrame();

  // The same growth goes into the reach and into the size of the burst, so that what is seen
  // matches what is hit. A radius of 4 with a growth of 1.5 reaches 6.
  float radius = zoneTrigger->Radius() * Frost::Growth(transform);
  effect->transform.SetLocalScale(effect->transform.LocalScale() * Frost::Growth(transform));
  std::vector<Ref<Collider>> caught = Physics::OverlapCircle(transform.Position(), radius);
  // Fewer than 200 colliders go 50 to a frame, more go by quarters, so the work takes at most four
  // batches: 400 colliders start with a batch of 100.
  size_t inAFrame = caught.size() >= 200 ? caught.size() / 4 : 50, handled = 0;
  for (const Ref<Collider>& collider : caught) {
    if (handled++ == inAFrame) {
      handled = 0;
      co_await NextFrame();
    }
    // Frames pass while the list is worked through, so a collider may be gone by its turn.
    if (!collider) continue;
    // The overlap looks at the shape but this at the object's position, so a wide thing can be
    // caught with its position outside the circle; it then counts as 1. With a reach of 6 and a
    // multiplier of 16, a thing 2 away takes 64 and one 7 away takes 16.
    float inside = radius - Distance(Vector2(transform.Position()), Vector2(collider->transform.Position()));
    Reach(collider->object, inside < 0 ? 1 : inside, effect);
  }
  if (pointEffector) pointEffector->SetEnabled(true);
}

void FrozenEffect::Reach(SceneObject& thing, float hitDistance, Ref<SceneObject> effect) {
  // These four tags end the search at the first match. The checks after them are independent, and
  // each wants both the tag and the component.
  if (thing.HasTag(::Tags::CatapultPart)) return HitInCatapultPart(thing.Get<WeaponPart>(), hitDistance, effect);
  if (thing.HasTag(::Tags::CharacterPart))
    return HitInCharacterPart(thing.Get<Character::CharacterPart>(), hitDistance, effect);
  if (thing.HasTag(::Tags::TowerPart)) return HitInTowerPart(thing.Get<Towers::TowerPart>(), hitDistance, effect);
  if (thing.HasTag(::Tags::Projectile)) return HitInProjectile(thing.Get<BaseProjectile>(), false);

  if (auto part = thing.Get<Towers::TowerWeaponPart>(); part && thing.HasTag(::Tags::TowerWeapon)) {
    part->SetFrozen(OwnOrUsual(overrideFrozenTowerTime, GameConsts::frozenDuration));
    part->HitOutside(hitDistance * damageMultiplier, false, object);
  }
  if (auto generator = thing.Get<Logic::Additional::ShieldGenerator>(); generator && thing.HasTag(::Tags::Shield))
    generator->SetFrozen(OwnOrUsual(overrideFrozenTowerTime, GameConsts::frozenDurationOnTower));
  if (auto charge = thing.Get<Logic::Additional::Explosive>(); charge && thing.HasTag(::Tags::Explosive))
    charge->Freeze(GameConsts::frozenDuration);
  if (auto part = thing.Get<Logic::Additional::Obstacle::ObstaclePart>(); part && thing.HasTag(::Tags::ObstaclePart))
    part->PartHit(hitDistance * damageMultiplier);
  if (auto part = thing.Get<Part::GroundDefencePart>(); part && thing.HasTag(::Tags::GroundDefence))
    HitInGroundDefence(*part, hitDistance, effect);
}

void FrozenEffect::HitInGroundDefence(Part::GroundDefencePart& part, float hitDistance, Ref<SceneObject> effect) {
  // Ground defences suffer only from the frost of the AI side.
  if (Side() != GameSide::AI) return;
  part.SetFrozen(GameConsts::frozenDuration);
  part.DefenceHit(hitDistance * damageMultiplier);
  if (Ref<MaskController> mask = Frost::MaskOf(effect)) mask->SetMask(MaskSize());
}

void FrozenEffect::HitInCatapultPart(Ref<WeaponPart> part, float hitDistance, Ref<SceneObject> effect) {
  // The routed part may be another one or null, so the checks come after this and look at the
  // result.
  part = Frost::Routed(part);
  if (!part || part->GetWeaponSide() == Side()) return;
  int unitId = -1;
  // Asked before the damage and again after it, so that a kill is credited only when this hit
  // brought it about.
  bool wasLost = part->CheckWeaponDestructionStatus(unitId);
  // A unit frozen as a whole ends here: no damage, hit report or mask follows for this part.
  if (Frost::FreezeAsWhole(*part)) return;

  FreezePart(*part, damageMultiplier * hitDistance);
  if (part->WeaponBase()) parentProjectile->HitInWeapon(part->WeaponBase()->object.Id(), false);
  if (Ref<MaskController> mask = TakeMask(effect)) Frost::MaskUnit(*mask, *part, MaskSize());
  if (!wasLost && part->CheckWeaponDestructionStatus(unitId)) parentProjectile->EnemyKilledByProjectile(unitId, false);
}

// The player's parts are hurt only by a second frost.
void FrozenEffect::FreezePart(WeaponPart& part, float damage) {
  // AI parts are frozen first and hurt every time, for the usual duration;
  // overrideFrozenCatapultTime does not reach them.
  if (part.WeaponBase() && part.WeaponBase()->GameSide() == GameSide::AI) {
    part.SetFrozen(GameConsts::frozenDuration, true, true, true);
    return part.PartHit(parentProjectile.Get(), damage, true, false);
  }
  // This has to be asked before SetFrozen below, or the first frost would already count as the
  // second.
  if (part.IsFrozen()) part.PartHit(parentProjectile.Get(), damage, false, false);
  part.SetFrozen(OwnOrUsual(overrideFrozenCatapultTime, GameConsts::frozenDurationOnPlayer), isPenetratingFrozen, true,
                 true);
}

void FrozenEffect::HitInCharacterPart(Ref<Character::CharacterPart> part, float hitDistance,
                                      Ref<SceneObject> /*effect*/) {
  if (!part || !part->CharacterController() || part->GetCharacterSide() == Side()) return;
  int unitId = -1;
  bool wasLost = part->CheckWeaponDestructionStatus(unitId);
  // Several parts of one character can lie in the circle. Only the first counts, or the damage
  // would grow with the number of parts caught.
  if (std::ranges::count(frozenCharacters, part->GetCharacterID())) return;

  // Frost from any other side freezes characters without hurting them here.
  if (Side() == GameSide::AI) part->CharacterHitOutside(damageMultiplier * hitDistance, DamageType::Unknown);
  part->SetFrozen(OwnOrUsual(overrideFrozenCharacterTime, GameConsts::frozenDuration), true);
  // Noted before the unit is looked up, so a character without one is also handled only once.
  frozenCharacters.push_back(part->GetCharacterID());

  auto unit = part->CharacterController()->ParentWeapon();
  if (!unit) return;
  parentProjectile->HitInWeapon(unit->object.Id(), false);
  if (!wasLost && part->CheckWeaponDestructionStatus(unitId)) parentProjectile->EnemyKilledByProjectile(unitId, false);
}

// There is no check of sides here: any tower part in reach is frozen and hurt.
void FrozenEffect::HitInTowerPart(Ref<Towers::TowerPart> part, float hitDistance, Ref<SceneObject> effect) {
  if (!part) return;
  part->SetFrozen(OwnOrUsual(overrideFrozenTowerTime, GameConsts::frozenDurationOnTower));
  part->HitValueCheck(damageMultiplier * hitDistance, true);
  if (Ref<MaskController> mask = TakeMask(effect)) mask->SetMask(part->tower, MaskSize());
}

void FrozenEffect::HitInProjectile(Ref<BaseProjectile> projectile, bool /*isReactionWithProjectile*/) {
  // Projectiles are only frozen, never damaged, whichever side launched them.
  if (projectile) projectile->SetFrozen(GameConsts::frozenDurationOnProjectile);
}

Ref<MaskController> FrozenEffect::TakeMask(Ref<SceneObject> effect) {
  Ref<MaskController> mask = isMaskAttached ? nullptr : Frost::MaskOf(effect);
  // The flag is set only when a mask was found, so after a failed search the next part may still
  // try.
  if (mask) isMaskAttached = true;
  return mask;
}

// One unit less than the trigger's radius: a radius of 5 gives 4.
float FrozenEffect::MaskSize() const { return zoneTrigger->Radius() - 1; }

}  // namespace Logic::Projectile::Effects
