/*
 * Decides what a touch costs the enemy and what it costs the defence. Contact callbacks sort the
 * other object by tag and layer, then PartReact handles vehicle parts and CharacterPartReact
 * handles limbs. Damage dealt goes through Wound or WoundLimb, which also report it to the
 * defence, while wear goes through DefenceHit. Frost and acid run as routines on the part but act
 * on the whole defence, and Restore ends both. InitializePart has to come first, since contacts
 * are ignored until defence is set.
 */
#include "game/abilities/defences/GroundDefencePart.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/damage/Suffering.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/Tags.h"
#include "game/data/records/abilities/GroundDefenceType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/ForsageBase.h"
#include "game/enemies/units/ground/EnemyGroundMarauder.h"
#include "game/enemies/units/ground/EnemyGroundMarauder2.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Part {

namespace {
// The name is compared before the cast. A mismatch in either, or a part without a unit, gives
// null.
template <class Unit>
Unit* UnitNamed(const WeaponPart& part, const char* name) {
  return part.CheckWeaponName(name) ? dynamic_cast<Unit*>(part.WeaponBase().Get()) : nullptr;
}
auto* ChargingRamOf(const WeaponPart& part) { return UnitNamed<Weapon::Ram::ForsageBase>(part, "Enemy_forsage"); }
auto* RobberOf(const WeaponPart& part) { return UnitNamed<Weapon::EnemyGroundMarauder>(part, "Enemy_Ground_Marauder"); }

// A part without a unit counts as well. A frozen one does not, so a frozen boss part does not
// break the defence outright.
bool CanGrind(Ref<WeaponPart> part) {
  return part && !part->IsDestroyed() && !part->IsFrozen() &&
         !(part->WeaponBase() && part->WeaponBase()->IsDestroyed());
}

// With a multiplier of 3 a ram wears the defence by 1.5 at a contact instead of 0.5.
float WearBy(const WeaponPart& part) {
  constexpr float usual = 0.5f;
  if (auto* ram = ChargingRamOf(part)) return usual * ram->GroundDefenceDamageMultiplier;
  if (auto* robber = RobberOf(part)) return usual * robber->obstaclesDamageMultiplier;
  return usual;
}
}  // namespace

void GroundDefencePart::InitializePart(Logic::Defence::GroundDefenceBase& defenceBase) {
  defence = defenceBase;
  // SetAsDamaging has to come after this call, which clears its flag.
  isDamagingPart = false;
  frozenDependency = Get<PartFrozenDependency>();
  // The first placement is the one to return to; a later call might record a part that has been
  // moved.
  if (cache) return;
  cache.emplace();
  cache->CacheValue(transform.Parent(), [this](Ref<Transform> parent) { transform.SetParent(parent); });
  Logic::Defence::RememberPlacement(*cache, object);
  cache->CacheValue(object.ActiveSelf(), [this](bool active) { object.SetActive(active); });
}

void GroundDefencePart::Restore() {
  if (cache) cache->Restore();
  Unfreeze();
  acidRoutine.Stop();
  // Called by hand, as a stopped routine may not reach its own end. With isUnderAcid left set,
  // SetAcid would refuse from then on.
  EndAcid();
}

void GroundDefencePart::OnContactEnter(const Contact& contact) {
  if (!contact.object || !IsWorking()) return;
  SceneObject& other = *contact.object;
  if (other.HasTag(::Tags::CharacterPart)) return CharacterPartReact(contact);
  // Tracks have no tag and are known by their layer. They count on entry only, since OnContactStay
  // accepts just CatapultPart.
  bool isTrack = other.HasTag(::Tags::Untagged) && other.Layer() == Layers::Number("TrackPart");
  if (!other.HasTag(::Tags::CatapultPart) && !isTrack) return;
  PartReact(contact);
  SparkTowards(other);
}

void GroundDefencePart::OnContactStay(const Contact& contact) {
  if (!contact.object || !IsWorking() || !contact.object->HasTag(::Tags::CatapultPart)) return;
  SparkTowards(*contact.object);
  // Runs at each stay callback, so the tick damage is dealt per callback and not per second.
  PartReact(contact);
}

void GroundDefencePart::OnContactExit(const Contact& contact) {
  if (contact.object && IsWorking() && contact.object->HasTag(::Tags::CatapultPart))
    OnPartExitCollision(contact.object->Get<WeaponPart>());
}

void GroundDefencePart::SparkTowards(const SceneObject& other) {
  if (object.IsActive()) defence->PlayContactParticle(Get<Collider>()->NearestPoint(other.transform.Position()));
}

bool GroundDefencePart::IsReadyToReact() const {
  if (!defence) GameMessages::Report("Defence part: defence is null (" + Name() + ")");
  return IsWorking();
}

void GroundDefencePart::PartReact(const Contact& contact) {
  constexpr float wearByTrack = 0.75f;
  if (!IsReadyToReact()) return;
  Ref<WeaponPart> part = contact.object->Get<WeaponPart>();
  // What cannot be ground still wears the defence if its parent is a Caterpillar.
  if (!CanGrind(part)) {
    Ref<Transform> holder = contact.object->transform.Parent();
    if (holder && holder->Name() == "Caterpillar") DefenceHit(wearByTrack);
  } else if (part->CheckIsBoss()) {
    HitCollidedPart(*part);
    defence->DefenceDestroyed();
  } else {
    // The unit is hit before the defence wears, because MeetChargingRam does nothing once the
    // defence has no HP left.
    HitCollidedPart(*part);
    DefenceHit(WearBy(*part));
  }
  // Stands outside CanGrind: a part of this unit that was refused above is hit after all, and one
  // that was accepted is hit a second time.
  if (part && part->CheckWeaponName("Enemy_boss_1")) HitCollidedPart(*part);
}

// The named units are handled before isDamagingPart is asked, so a part that spares ordinary
// enemies can still hurt them. The wound goes to the first part of their unit, whichever part
// touched: at a tick of 50 and a multiplier of 0.5 the robber's first part is hit for 25.
void GroundDefencePart::HitCollidedPart(WeaponPart& part) {
  float tick = defence->catapultPartTickDamage;
  if (ChargingRamOf(part)) return MeetChargingRam(part);
  if (auto* robber = RobberOf(part))
    return Wound(*robber->weaponParts.front(), tick * robber->obstaclesDamageMultiplier);
  if (part.CheckWeaponName("Enemy_Ground_Marauder_2")) {
    if (!MeetDrillingRobber(part)) return;
    // Comes on top of what MeetDrillingRobber has already reported, so his death uses up more of
    // the saw's budget.
    if (defence->type == GroundDefenceType::Saw) defence->CausedDamage(tick);
    if (defence->type == GroundDefenceType::Mine) DefenceHit(1);
  } else if (isDamagingPart && tick > 0) {
    Wound(part, tick);
  }
}

void GroundDefencePart::MeetChargingRam(WeaponPart& part) {
  constexpr float mineBlow = 100000;
  if (defence->DefenceHP() <= 0) return;
  // Dereferenced without a test, since HitCollidedPart comes here only after ChargingRamOf has
  // found a ram.
  auto& ram = *ChargingRamOf(part);
  WeaponPart& body = *ram.weaponParts.front();
  if (defence->type == GroundDefenceType::Mine) return body.PartHit(this, mineBlow, false, false);
  Wound(body, defence->catapultPartTickDamage * ram.SelfGroundDefenceDamageMultiplier);
}

bool GroundDefencePart::MeetDrillingRobber(WeaponPart& part) {
  auto* robber = UnitNamed<Weapon::EnemyGroundMarauder2>(part, "Enemy_Ground_Marauder_2");
  if (!robber) return false;
  if (!robber->IsCartDestroyed()) {
    DefenceHit(GameConsts::cheatOnClickDamage);
    return false;
  }
  Wound(*robber->weaponParts.front(), defence->catapultPartTickDamage * robber->obstaclesDamageMultiplier);
  // Ends him whatever the wound above has left.
  robber->WeaponDestroyed();
  return true;
}

// Hit and report belong together, for the saw counts its budget in CausedDamage. What is reported
// is the damage asked for, not what the part really lost.
void GroundDefencePart::Wound(WeaponPart& part, float damage) {
  part.PartHit(this, damage, false, false);
  defence->CausedDamage(damage);
}

void GroundDefencePart::CharacterPartReact(const Contact& contact) {
  if (!IsReadyToReact()) return;
  Ref<Character::CharacterPart> limb = contact.object->Get<Character::CharacterPart>();
  if (!limb || limb->IsDestroyed()) return;
  if (defence->type == GroundDefenceType::Saw) WoundLimb(limb->object, defence->catapultPartTickDamage);
  if (defence->type == GroundDefenceType::Mine) DefenceHit(1);
}

void GroundDefencePart::CollideWith(Ref<Collider> collision) {
  if (collision && collision->object.HasTag(::Tags::CharacterPart)) CharacterPartReact(*collision);
}

void GroundDefencePart::CharacterPartReact(Collider& collider) {
  // This path has a floor of 2: a tick of 0 still hurts by 2, while a tick of 50 stays 50. It does
  // not ask IsWorking, so defence must be set by now.
  WoundLimb(collider.object, std::max(defence->catapultPartTickDamage, 2.0f));
}

void GroundDefencePart::WoundLimb(const SceneObject& limb, float damage) {
  Ref<Character::CharacterPart> part = limb.Get<Character::CharacterPart>();
  if (!part || part->IsDestroyed()) return;
  part->CharacterHitOutside(damage, DamageType::Unknown, nullptr, true, false, this);
  defence->CausedDamage(damage);
}

void GroundDefencePart::SetFrozen(float duration) {
  // A second frost is ignored and does not lengthen the first.
  if (isFrozen) return;
  if (object.IsActive()) freezeRoutine = StartRoutine(StayFrozen(duration));
  if (frozenDependency) frozenDependency->FreezeDependencies(duration);
}

Routine GroundDefencePart::StayFrozen(float duration) {
  if (defence->Animator()) defence->Animator()->SetEnabled(false);
  defence->DefenceFrozen();
  isFrozen = true;
  Ref<SpriteRenderer> look = Get<SpriteRenderer>();
  if (look && !forezenPartChild) forezenPartChild = ::FrozenPart::GetOrCreate(transform, look);
  co_await Seconds(duration);
  // Has to stay the last step, because Unfreeze stops this very routine.
  Unfreeze();
}

void GroundDefencePart::Unfreeze() {
  // Lets Restore call this on a part that was never frozen.
  if (!isFrozen || isMadeOfIce) return;
  isFrozen = false;
  freezeRoutine.Stop();
  defence->DefenceUnfrozen();
  if (Ref<SpriteRenderer> look = Get<SpriteRenderer>()) look->mask = MaskInteraction::None;
  // The member is emptied along with the release, so that the next frost gets a new piece of ice.
  if (Ref<::FrozenPart> ice = std::exchange(forezenPartChild, nullptr)) ice->Releace();
  if (frozenDependency) frozenDependency->UnfreezeDependency();
  if (defence->Animator()) defence->Animator()->SetEnabled(true);
}

void GroundDefencePart::SetAcid(float duration, float damage) {
  if (isUnderAcid || !object.IsActive()) return;
  isUnderAcid = true;
  acidEffect = EffectManager::GetEffectWithInit(EffectManager::EffectsType::AcidOnCatapult)
                   .WithParent(transform)
                   .WithLocalPosition({})
                   .WithLocalRotation({})
                   .GetOrCreate();
  // The part keeps no health of its own: acid on one part wears down the whole defence.
  acidRoutine = StartRoutine(Suffer(
      duration, damage, HarmPace::Unslowed, [this](float harm) { DefenceHit(harm); }, [this] { EndAcid(); }));
}

void GroundDefencePart::EndAcid() {
  isUnderAcid = false;
  ParticleEmitControl::LetDieDown(acidEffect);
}

}  // namespace Logic::Part
