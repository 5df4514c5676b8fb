/*
 * Damages whatever touches a trigger object, choosing the target kind by tag. Collision and
 * trigger callbacks are filtered by their own switches and then share OnDetectChild, OnStayChild
 * and OnExitChild. Targets that should be heard grinding are remembered on entry and forgotten one
 * frame after they leave; the looped sound stops when none remain. Hit sounds are also put off by
 * a frame, and both delayed routines run on a holder outside the module, so they must cope with
 * its destruction.
 */
#include "game/enemies/modules/melee/UniversalWeaponTrigger.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/melee/HoldStill.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/player/tower/TowerPart.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/barrels/AcidBarrelProjectile.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponTrigger::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                              Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponBase::InitiazileWeapon(controll, stageBase);
  trigger->AddBaseController(this);
  basePart->BrokenBase.Add(this, &UniversalWeaponTrigger::OnBaseBroken);
  // Entries left from earlier use would keep the list from emptying, and the loop would then not
  // stop on exit.
  triggeredPartsWithSound.clear();
  // Kept for PlayEffect, which shows nothing when there is no collider.
  actualTriggerCollider = trigger->Get<Collider>();
}

void UniversalWeaponTrigger::Reset() {
  UniversalWeaponBase::Reset();
  damageMultipliers.Clear();
}

// Losing the base part ends the whole module; the operator leaves only if
// isCharacterDeathWhenDestroyed is set.
void UniversalWeaponTrigger::OnBaseBroken(Ref<WeaponPart>) {
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) EscapeCharacter();
}

void UniversalWeaponTrigger::WeaponDestroyed() {
  UniversalWeaponBase::WeaponDestroyed();
  StopStaySound();
}

// Read from the host on each call, so the friend-or-foe tests follow the side it has at that
// moment.
GameSide UniversalWeaponTrigger::GameSide() const { return baseController->GetWeaponGeneric()->GameSide(); }

// With collisionDamage off the contact is dropped entirely, event included. With it on,
// CollisionEnter2D is raised after the damage, even when the module was harmless.
void UniversalWeaponTrigger::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  if (!collisionDamage) return;
  OnDetectChild(child, *contact.other);
  CollisionEnter2D(contact);
}

void UniversalWeaponTrigger::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  if (!triggerDamage) return;
  OnDetectChild(child, other);
  TriggerEnter2D(other);
}

void UniversalWeaponTrigger::OnStayChildCollision2D(SceneObject&, const Contact& contact) {
  if (collisionDamage) OnStayChild(*contact.other);
}

void UniversalWeaponTrigger::OnStayChildTrigger2D(SceneObject&, Collider& other) {
  if (triggerDamage) OnStayChild(other);
}

void UniversalWeaponTrigger::OnExitChildCollision2D(SceneObject&, const Contact& contact) {
  // The other collider may be missing by the time contact ends.
  if (collisionDamage && contact.other) OnExitChild(*contact.other);
}

void UniversalWeaponTrigger::OnExitChildTrigger2D(SceneObject&, Collider& other) {
  if (triggerDamage) OnExitChild(other);
}

// damageWhenFrozen lifts only the frozen condition; a destroyed module or host is harmless in
// either case.
bool UniversalWeaponTrigger::IsHarmless() const {
  return (basePart->IsFrozen() && !damageWhenFrozen) || isDestroyed || baseController->IsBaseWeaponDestroyed();
}

// Listeners of ObjectDetected run before damage is dealt. When TryDamage returns false the method
// ends there, so shields and characters may be hurt without the loop, the effect or the hit sound.
void UniversalWeaponTrigger::OnDetectChild(SceneObject& child, Collider& other) {
  if (IsHarmless()) return;
  ObjectDetected(child, other);
  BreakStones(other);
  if (!TryDamage(other, GetModifiedDamage(hitDamage.Random()))) return;
  // Several contacts with one object give a single entry, so one removal is enough to forget it.
  AddUnique(triggeredPartsWithSound, Ref(other.object));
  PlayStaySound();
  PlayEffect(other);
  // While a routine is pending no second one is started, so three hits in one frame give one
  // sound.
  if (!hitSfxDelayer) hitSfxDelayer = CoroutineHolder::OneScene()->StartRoutine(SoundHitNextFrame());
}

// All hits of a frame are heard as one. The module may be gone by then.
Routine UniversalWeaponTrigger::SoundHitNextFrame() {
  // Copied before the wait, because after it the members may no longer exist and only this local
  // may be used.
  PlaySoundSettings sound = hitSfx;
  co_await NextFrame();
  if (!sound.soundName.empty()) SoundsManager::PlaySound(sound);
}

// One timer serves all contacts, and the contact that brings it to stayDamageRate takes the
// damage. With a rate of 0.5 and a step of 0.02, one contact is hurt after about 25 steps, while
// two together reach the limit after about 13.
void UniversalWeaponTrigger::OnStayChild(Collider& other) {
  if (!hasStayDamage || IsHarmless()) return;
  stayTimer += Time::step;
  if (stayTimer < stayDamageRate) return;
  stayTimer = 0;
  BreakStones(other);
  if (!TryDamage(other, GetModifiedDamage(stayDamage.Random()))) return;
  PlayStaySound();
  PlayEffect(other);
}

// Only notes the departure. Waiting a frame lets a new touch be recorded before the list is judged
// empty.
void UniversalWeaponTrigger::OnExitChild(Collider& other) {
  AddUnique(triggeredPartsWithSoundToRemove, Ref(other.object));
  if (!delayer) delayer = CoroutineHolder::OneScene()->StartRoutine(ForgetLeftNextFrame());
}

// Going from block A to block B within a frame makes the list A, B; removing A leaves B, so the
// loop plays on without a gap.
Routine UniversalWeaponTrigger::ForgetLeftNextFrame() {
  // This reference is tested after the wait, before any member is used, to learn whether the
  // module still exists.
  Ref<UniversalWeaponTrigger> self = this;
  co_await NextFrame();
  if (!self) co_return;
  // The exchange empties the pending list as it is read, so later exits begin a new one.
  for (const Ref<SceneObject>& left : std::exchange(triggeredPartsWithSoundToRemove, {}))
    std::erase(triggeredPartsWithSound, left);
  if (triggeredPartsWithSound.empty()) StopStaySound();
}

// Called before TryDamage, which has no branch for projectiles. Both the class and the recorded
// type must match.
void UniversalWeaponTrigger::BreakStones(Collider& other) {
  if (!other.object.HasTag(Tags::Projectile)) return;
  if (auto stone = other.Get<Projectile::StoneProjectile>(); stone && stone->projectileType == ProjectileType::Stone)
    stone->DestroyProjectile();
  if (auto barrel = other.Get<Projectile::AcidBarrelProjectile>();
      barrel && barrel->projectileType == ProjectileType::AcidBarrel)
    barrel->DestroyProjectile();
}

// On a simplified level a quarter is taken off: 40 with a multiplier of 1.5 and a host multiplier
// of 1 gives 40 * 1.5 * 0.75 = 45. Without an InitController instance the level counts as not
// simplified.
float UniversalWeaponTrigger::GetModifiedDamage(float base) const {
  bool isSimplified = InitController::instance && InitController::instance->IsLevelSimplified();
  return base * damageMultipliers.Multiplier() * HostDamageMultiplier() * (isSimplified ? 0.75f : 1);
}

// The first three tags decide the result alone, so a tower block refused by damageTowerParts is
// not tried as anything else. The results for shields and characters are discarded on purpose, as
// true would start the grinding loop.
bool UniversalWeaponTrigger::TryDamage(Collider& collider, float damage) {
  const SceneObject& touched = collider.object;
  if (touched.HasTag(Tags::TowerPart)) return TryDamageTower(collider, damage);
  if (touched.HasTag(Tags::GroundDefence)) return TryDamageGroundDefence(collider, damage);
  if (touched.HasTag(Tags::CatapultPart)) return TryDamageCatapult(collider, damage);
  if (touched.HasTag(Tags::TowerShieldSkill) || touched.HasTag(Tags::Shield)) TryDamageShields(collider, damage);
  if (touched.HasTag(Tags::CharacterPart)) TryDamageCharacter(collider, damage);
  return false;
}

// Looks upwards from the collider, since the shield component may sit on a parent object. Shields
// of the module's own side are spared.
bool UniversalWeaponTrigger::TryDamageShields(Collider& collider, float damage) {
  Ref<Shield::ShieldBase> shield = collider.GetAbove<Shield::ShieldBase>();
  if (!damageShields || !shield || shield->gameSide == GameSide()) return false;
  shield->ShieldReact();
  shield->ShieldHit(damage);
  DamageDealled(collider, damage);
  return true;
}

// DamageDealled is raised only after the switch and the component check have passed, with the
// damage already modified.
bool UniversalWeaponTrigger::TryDamageTower(Collider& collider, float damage) {
  Ref<Towers::TowerPart> block = collider.Get<Towers::TowerPart>();
  if (!damageTowerParts || !block) return false;
  block->HitValueCheck(damage, false);
  DamageDealled(collider, damage);
  return true;
}

bool UniversalWeaponTrigger::TryDamageGroundDefence(Collider& collider, float damage) {
  Ref<Part::GroundDefencePart> part = collider.Get<Part::GroundDefencePart>();
  if (!damageGroundDefence || !part) return false;
  part->defence->DefenceHitted(damage);
  DamageDealled(collider, damage);
  return true;
}

// A part without a weapon base is skipped, because its side could not be compared with the
// module's own.
bool UniversalWeaponTrigger::TryDamageCatapult(Collider& collider, float damage) {
  Ref<WeaponPart> part = collider.Get<WeaponPart>();
  if (!damageCatapultParts || !part || !part->WeaponBase() || part->WeaponBase()->GameSide() == GameSide())
    return false;
  part->PartHit(this, damage, false, false);
  DamageDealled(collider, damage);
  return true;
}

// Needs a limb with a controller, which takes the hit for the whole character; those on the
// module's own side are spared.
bool UniversalWeaponTrigger::TryDamageCharacter(Collider& collider, float damage) {
  Ref<Character::CharacterPart> limb = collider.Get<Character::CharacterPart>();
  if (!damageCharacters || !limb || !limb->CharacterController() || limb->GetCharacterSide() == GameSide())
    return false;
  limb->CharacterController()->CharacterHit(damage, nullptr, DamageType::Collision);
  DamageDealled(collider, damage);
  return true;
}

// A frozen or destroyed base part keeps the loop from starting. It runs under this object's id,
// which StopStaySound uses to end it.
void UniversalWeaponTrigger::PlayStaySound() {
  if (basePart->IsFrozen() || basePart->IsDestroyed() || baseController->IsBaseWeaponDestroyed()) return;
  if (!staySfx.soundName.empty()) SoundsManager::PlayLoop(staySfx, object.Id());
}

void UniversalWeaponTrigger::StopStaySound() { SoundsManager::StopSound(staySfx, object.Id()); }

// What it has just broken has no shape any more.
void UniversalWeaponTrigger::PlayEffect(Collider& other) {
  if (!actualTriggerCollider || !fx) return;
  // An active collider gives its point nearest to the trigger; an inactive one falls back to the
  // object's position.
  Vector2 touched =
      other.IsActive() ? other.NearestPoint(trigger->transform.Position()) : Vector2(other.transform.Position());
  // Brought back onto the trigger's own collider, so the effect appears on the weapon and not
  // inside the target.
  fx->BuilderAutoReturned(5).WithPosition(actualTriggerCollider->NearestPoint(touched)).GetOrCreate();
}

// With damageWhenFrozen set the module goes on working through a freeze, so neither this nor the
// thaw handler touches the sound.
void UniversalWeaponTrigger::OnPartFrozen(WeaponPart& part) {
  if (&part == basePart.Get() && !damageWhenFrozen) StopStaySound();
}

void UniversalWeaponTrigger::OnPartUnFrozen(WeaponPart& part) {
  // Resumes only if something that was touched is still on the list.
  if (&part == basePart.Get() && !damageWhenFrozen && !triggeredPartsWithSound.empty()) PlayStaySound();
}

// Treats the dance as a freeze of the base part, so the sound follows the same rules.
void UniversalWeaponTrigger::OnCharacterBeganDansing(Character::CharacterBase& character) {
  if (!IsCharacterControllWeapon(character)) return;
  HoldStill(*basePart, true);
  OnPartFrozen(*basePart);
}

void UniversalWeaponTrigger::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  if (!IsCharacterControllWeapon(character)) return;
  HoldStill(*basePart, false);
  OnPartUnFrozen(*basePart);
}

}  // namespace Logic::Weapon::UniversalWeapon
