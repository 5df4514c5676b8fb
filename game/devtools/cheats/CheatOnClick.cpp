/*
 * Turns each new touch into damage or freezing at the touched point. A frame's touches are
 * resolved to colliders, and the chosen cheat then goes one of two ways: damage is dealt at once,
 * to one object or to everything in a circle, while freezing runs as a routine over several
 * frames. Both ways tell the kinds of objects apart by tag and component. What one burst of frost
 * must remember travels with its routine, so bursts do not share state.
 */
#include "game/devtools/cheats/CheatOnClick.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/Frost.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/part/RouterMixWeaponPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/GameSide.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/night/SpotlightTower.h"
#include "game/level/objects/Explosive.h"
#include "game/level/objects/ShieldGenerator.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/Touches.h"
#include "runtime/physics/colliders/Collider.h"

// Freeze looks only at the position: it ignores both hitObject and the radius setting and uses a
// reach of 4. Damage uses hitObject only while the radius is None; otherwise the circle around the
// position decides who is hit.
void CheatOnClick::OnClickEvent(Ref<SceneObject> hitObject, CheatType type, Vector2 position) {
  if (type == CheatType::None) return;
  if (type == CheatType::Freeze) return FreezeHandler(position, 4);
  bool kills = type == CheatType::DestroyOrKill;
  // A force of 0 stands for a kill, and HitHandler replaces it with cheatOnClickDamage. Damage100
  // passes 100 and does not penetrate.
  if (radius == CheatRadius::None) return HitHandler(hitObject, kills ? 0 : 100, kills);
  float reach = radius == CheatRadius::Low ? 1 : radius == CheatRadius::Medium ? 5 : 15;
  // Hits on earlier entries may destroy objects further down the list, so each reference is tested
  // just before its use.
  for (const auto& met : Physics::OverlapCircle(position, reach))
    if (met) HitHandler(met->object, kills ? 0 : 100, kills);
}

// The first match ends the chain, so one call hits an object as one kind of thing. The shield is
// looked up by component alone and therefore comes last. A null object is ignored, which lets a
// tap on empty ground pass through here.
void CheatOnClick::HitHandler(Ref<SceneObject> hitObject, float hitForce, bool isPenetrating) {
  if (!hitObject) return;
  const SceneObject& met = *hitObject;
  float force = hitForce == 0 ? GameConsts::cheatOnClickDamage : hitForce;
  if (auto part = Tagged<Logic::Towers::TowerWeaponPart>(met, "TowerWeapon"))
    return part->HitOutside(force, false, nullptr);
  if (auto part = Tagged<TankModeObstaclePart>(met, "TankModeObstaclePart")) return part->OnHitOutside(force);
  if (auto part = Tagged<Logic::Towers::TowerPart>(met, "TowerPart")) {
    part->HitValueCheck(force, isPenetrating);
    // A spotlight on the same object as the tower part is told of the force as well.
    if (auto light = met.Get<SpotlightTower>()) light->CheckHP(force);
    return;
  }
  if (auto part = Tagged<Logic::Character::CharacterPart>(met, "CharacterPart"))
    return part->CharacterHitOutside(force, DamageType::Unknown, nullptr, isPenetrating);
  if (auto part = Tagged<PetPart>(met, "PlayerPetPart")) return part->weaponGeneric->TakeDamage(force);
  if (auto part = Tagged<Logic::Additional::Obstacle::ObstaclePart>(met, "ObstaclePart")) return part->PartHit(force);
  if (auto part = Tagged<WeaponPart>(met, "CatapultPart")) return part->PartHit(nullptr, force, isPenetrating, false);
  if (auto trap = Tagged<TankModeTrapBase>(met, "TankTrap")) return trap->OnHitOutside(force);
  if (auto shield = met.Get<Logic::Shield::ShieldBase>()) {
    shield->ShieldHit(force);
    shield->ShieldReact();
  }
}

void CheatOnClick::FreezeHandler(Vector2 position, float reach) { StartRoutine(FreezeAround(position, reach)); }

// The first component created keeps the place; a later one takes it only if the reference is
// empty.
void CheatOnClick::OnCreated() {
  if (!Instance) Instance = this;
}

void CheatOnClick::OnFrame() {
  for (const Touch& touch : Input::Touches()) {
    // Only the beginning of a touch counts, so a finger held or dragged acts once. Without a main
    // camera there is no world position to act on.
    if (touch.phase != TouchPhase::Began || !Camera::Main()) continue;
    Vector2 place = Camera::Main()->ScreenToWorld(touch.position);
    std::vector<Ref<Collider>> tapped = CollidersAt(place);
    // An empty spot still raises an event, because freezing and the radius modes need only the
    // position.
    if (tapped.empty()) return OnClickEvent(nullptr, leftClick, place);
    for (const auto& met : tapped)
      if (met) OnClickEvent(met->object, leftClick, place);
  }
}

std::vector<Ref<Collider>> CheatOnClick::CollidersAt(Vector2 place) const {
  // Both settings must be in place before the query below. An unset option passes the present
  // value on, so that setting stays as it was.
  Physics::Setting inside(Physics::findsStart, QueryInsideColliders.value_or(Physics::findsStart));
  Physics::Setting triggers(Physics::findsTriggers, QueryTriggers.value_or(Physics::findsTriggers));
  return Physics::OverlapPoint(
      place, {.layers = Layers::Mask({"BossPart", "Character", "PartLayer 1", "PlayerWeaponLayer", "DeadCharacter",
                                      "TrackPart", "PlayerTrackPart", "EnemyWeaponLayer", "Shield"})});
}

// Shows the burst, waits a frame, and only then looks for colliders, so things that move in
// between are caught where they are by then.
Routine CheatOnClick::FreezeAround(Vector2 position, float reach) {
  Ref<SceneObject> burst = EffectManager::GetEffect(EffectManager::EffectsType::FrozenExplosion, position,
                                                    GameConsts::frozenDuration + 4.1f, false);
  burst->Get<ParticleEmitControl>()->InitializeParticle(GameSide::None);
  co_await NextFrame();
  Freezing freezing{Frost::MaskOf(burst)};
  std::vector<Ref<Collider>> met = Physics::OverlapCircle(position, reach);
  // Spreads the work over frames, at least 50 colliders in each. 120 colliders take three frames
  // of 50, 50 and 20; 300 take four frames of 75.
  size_t perFrame = std::max<size_t>(50, met.size() / 4);
  for (size_t i = 0; i < met.size(); i++) {
    if (i > 0 && i % perFrame == 0) co_await NextFrame();
    // Frames may pass between the query and this line, so a collider found earlier can be gone.
    if (met[i]) FreezeOne(met[i]->object, freezing);
  }
}

// Unlike HitHandler, this goes on to the next check after most matches. The early returns leave
// out units in a bubble, characters already done and weapons frozen as a whole.
void CheatOnClick::FreezeOne(const SceneObject& met, Freezing& freezing) {
  constexpr float seconds = GameConsts::frozenDuration, onTower = GameConsts::frozenDurationOnTower, maskSize = 4;
  auto isInBubble = [](auto unit) {
    return unit && unit->WeaponController() && unit->WeaponController()->isImprisonedInBubble;
  };
  // True at most once in a burst, and only if there is a mask: exchange returns the old flag while
  // setting it. The first tower or weapon part to ask gets the mask, and later ones are frozen
  // without it.
  auto takeMask = [&] { return freezing.mask && !std::exchange(freezing.isMaskAttached, true); };
  if (auto part = Tagged<Logic::Towers::TowerWeaponPart>(met, "TowerWeapon")) part->SetFrozen(onTower);
  if (auto part = Tagged<Logic::Towers::TowerPart>(met, "TowerPart")) {
    part->SetFrozen(onTower);
    if (takeMask()) freezing.mask->SetMask(part->GetAbove<Logic::Towers::Tower>(), maskSize);
  }
  if (auto shot = Tagged<Logic::Projectile::BaseProjectile>(met, "Projectile"))
    shot->SetFrozen(GameConsts::frozenDurationOnProjectile);
  if (auto generator = Tagged<Logic::Additional::ShieldGenerator>(met, "Shield")) generator->SetFrozen(onTower);
  if (auto part = Tagged<Logic::Character::CharacterPart>(met, "CharacterPart")) {
    auto character = part->CharacterController();
    // A character has many parts within reach, yet only the first one met freezes it. The ids of
    // those done are kept for the rest of the burst, across its frames too.
    if (isInBubble(character->ParentWeapon()) || std::ranges::count(freezing.characters, character.Id())) return;
    freezing.characters.push_back(character.Id());
    part->SetFrozen(seconds, true);
  }
  if (auto explosive = Tagged<Logic::Additional::Explosive>(met, "Explosive")) explosive->Freeze(seconds);
  if (auto part = Tagged<PetPart>(met, "PlayerPetPart")) part->weaponGeneric->SetFrozen(onTower, false, true, true);
  if (auto part = Tagged<WeaponPart>(met, "CatapultPart")) {
    if (isInBubble(part->WeaponBase())) return;
    // A part without a router, or with a flying one, is first offered to FreezeAsWhole, and
    // nothing more is done if that returns true. Other router parts go straight to being frozen
    // singly.
    if (auto router = met.Get<RouterMixWeaponPart>();
        (!router || router->IsFlyingPart()) && Frost::FreezeAsWhole(*part))
      return;
    part->SetFrozen(seconds, false, true, true);
    if (takeMask()) Frost::MaskUnit(*freezing.mask, *part, maskSize);
  }
  if (auto part = Tagged<Logic::Part::GroundDefencePart>(met, "GroundDefence")) {
    part->SetFrozen(seconds);
    if (freezing.mask) freezing.mask->SetMask(maskSize);
  }
}
