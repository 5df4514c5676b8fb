// A stickman in frost, fire and acid, near a black hole, and under current.
#include "game/characters/CharacterPart.h"
#include "game/characters/looks/CharacterHat.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/damage/Suffering.h"
#include "game/combat/dot/Electriciable.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/ElectroshockPart.h"
#include "game/combat/frost/FrozenCharacterPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

namespace {
// Gives null when no effect is to be had, so callers must check before they touch it. The angles
// are zeroed after the parent is set, so they are measured from the part and the effect turns with
// it.
Ref<SceneObject> ShowOn(CharacterPart& part, EffectManager::EffectsType type) {
  Ref<SceneObject> effect = EffectManager::GetContinuosEffect(type, part.transform.Position());
  if (!effect) return nullptr;
  effect->transform.SetParent(part.transform);
  effect->transform.SetLocalAngles({});
  return effect;
}
}  // namespace

void CharacterBase::SetIsFrozen(bool frozen) {
  // The exchange gives the former value, so listeners hear only of a change. Setting true twice
  // raises the event once.
  if (std::exchange(isFrozen, frozen) != frozen) Guarded("a listener to a stickman's frost", [this] { Frozen(*this); });
}

void CharacterBase::SetFrozen(float duration, bool isSetFrozenMask) {
  if (!isCanFreezing || !object.IsActive()) return;  // one who is not there would never thaw
  // The freeze switches his animator off, so one caught escaping goes over to the ragdoll first.
  if (isEscaping) ActivateRagdoll();
  isFrozen = true;
  if (parentWeapon) parentWeapon->OnCharacterFrozen();  // in the endless mode the fallen outlast their unit
  if (frozenDependency && isSetFrozenMask) frozenDependency->FreezeDependencies(duration);
  // The earlier timer must go, or it would thaw him in the middle of the new frost. A freeze of 5
  // seconds renewed after 3 ends at 8, and a shorter new one also replaces what was left of the
  // old.
  freeze.Stop();
  freeze = StartRoutine(StayFrozen(duration, isSetFrozenMask));
}

Routine CharacterBase::StayFrozen(float duration, bool isSetFrozenMask) {
  animatorController->SetEnabled(false);
  if (isSetFrozenMask) CoverWithIce();
  co_await Seconds(duration);
  // The dead, the fallen and those in a bubble keep their animator off. For the others it must be
  // on before SetUnfrozen, which may play the state he had before a forced animation.
  if (!isKilled && !isActivRagdoll && !IsWeaponInBubble()) animatorController->SetEnabled(true);
  SetUnfrozen();
  UnfrozenHat();
  ClearFrozenEffect();
}

void CharacterBase::CoverWithIce() {
  if (hat) FrozenLook::AddTo(hat->object);
  for (const Ref<CharacterPart>& part : partList) {
    // The lookup makes an entry even for a part without a renderer, and that entry stays null. A
    // part that already wears ice keeps it when he is frozen again.
    Ref<FrozenCharacterPart>& ice = frozenParts[part->object.Id()];
    if (ice || !part->PartRenderer()) continue;
    part->PartRenderer()->mask = MaskInteraction::None;
    ice = FrozenCharacterPart::GetOrCreate(part->Name(), part->transform, part->PartRenderer(), "", 2);
  }
}

void CharacterBase::SetUnfrozen() {
  // This comes first because StopCharacterForcedAnim turns back while he is frozen, and the call
  // at the end would then stop nothing.
  isFrozen = false;
  if (parentWeapon) parentWeapon->OnCharacterUnFrozen();
  if (frozenDependency) frozenDependency->UnfreezeDependency();
  StopAllCharacterForcedAnim();
}

void CharacterBase::UnfrozenHat() {
  if (hat) FrozenLook::RemoveFrom(hat->object);
}

void CharacterBase::ClearFrozenEffect() {
  // The map is emptied before the ice is released, so a second call finds nothing to release. Both
  // the end of the frost and the reset of any part come here.
  for (const auto& [part, ice] : std::exchange(frozenParts, {}))
    if (ice) ice->Releace();
}

void CharacterBase::SetOnFire(float duration, float damage, CharacterPart& part) {
  // Fires don't add up: while he burns, a new one is ignored and neither prolongs nor strengthens
  // the first.
  if (isOnFire || !object.ActiveSelf() || IsProtectingByShield()) return;
  // On the AI side a man without a weapon can't be set alight, nor can one who is invulnerable
  // himself or through his weapon.
  if (gameSide == ::GameSide::AI && (!parentWeapon || parentWeapon->IsInvulnerability || IsInvulnerability)) return;
  isOnFire = true;
  fireEffect = ShowOn(part, EffectManager::EffectsType::FireOnCharacter);
  if (!object.IsActive()) return;
  // Each bite of the fire goes through CharacterHit, so shields, armour and invulnerability are
  // asked anew every time and not just when the fire starts.
  auto burn = [this](float harm) { CharacterHit(harm, nullptr, DamageType::DotFire); };
  fireDamage = StartRoutine(Suffer(duration, damage, HarmPaceOf(gameSide), burn, [this] { DisableFire(); }));
}

void CharacterBase::SetUnderAcid(float duration, float damage, CharacterPart& part) {
  // Unlike fire, acid is also kept off by a whole carried shield. One who carries none passes this
  // check, as IsAnyShieldPartDestroyed is then true.
  if (isUnderAcid || !IsAnyShieldPartDestroyed() || IsProtectingByShield()) return;
  isUnderAcid = true;
  if (!isFrozen) SoundsManager::PlaySound("CharacterPoison");
  acidEffect = ShowOn(part, EffectManager::EffectsType::AcidOnCharacter);
  if (acidEffect) acidEffect->transform.SetLocalScale({1, 1, 1});
  if (!object.IsActive()) return;
  auto dissolve = [this](float harm) { CharacterHit(harm, nullptr, DamageType::DotAcid); };
  acidDamage = StartRoutine(Suffer(duration, damage, HarmPaceOf(gameSide), dissolve, [this] { DisableAcid(); }));
}

void CharacterBase::DisableFire() {
  // Clearing this is what lets SetOnFire take him again. isUnderAcid does the same for
  // SetUnderAcid.
  isOnFire = false;
  ParticleEmitControl::LetDieDown(fireEffect);
}

void CharacterBase::DisableAcid() {
  isUnderAcid = false;
  ParticleEmitControl::LetDieDown(acidEffect);
}

void CharacterBase::SetUnderBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition) {
  if (std::exchange(isUnderBlackHoleEffect, true)) return;
  if (!object.IsActive()) return;
  // The hole may vanish before the time is up, and then the harm ends with it. Otherwise each bite
  // is scaled by his place relative to the hole: a harm of 4 at a reach of 0.5 costs him 2.
  auto crumble = [this, projectilePosition](float harm) {
    if (!projectilePosition) return StopBlackHoleEffect();
    CharacterHit(harm * ReachOfBlackHole(projectilePosition, transform), nullptr, DamageType::DotBlackHole);
  };
  blackHoleDamage =
      StartRoutine(Suffer(duration, damage, HarmPaceOf(gameSide), crumble, [this] { DisableBlackHoleEffect(); }));
}

void CharacterBase::StopBlackHoleEffect() {
  blackHoleDamage.Stop();
  DisableBlackHoleEffect();
}

// Each routine is stopped before its effect is cleared, so no further bite follows. The Disable
// calls are made here because a routine cut short doesn't reach its own end.
void CharacterBase::DisableWeaponEffects() {
  fireDamage.Stop();
  DisableFire();
  isFrozen = false;
  acidDamage.Stop();
  DisableAcid();
  StopBlackHoleEffect();
}

IElectriciable& CharacterBase::Implementation() {
  if (!electriciable) {
    // Made when first asked for. Its ticks are the ones that hurt him, while the parts' own do
    // nothing.
    electriciable = std::make_shared<Electriciable>(
        object, [this](IDotCompatible::TickArgs tick) { CharacterHit(tick.damage, nullptr, DamageType::DotFire); },
        [this] { return gameSide; }, DotMultipleActivationType::MaxDuration);
    // The body as a whole shows no effect, since the parts spark for themselves.
    electriciable->Effect = EffectManager::EffectsType::None;
  }
  return *electriciable;
}

void CharacterBase::PlayElectroshockerEffect(float durationEfferct, const CancellationToken& token) {
  if (!object.IsActive()) return;
  for (const Ref<CharacterPart>& part : partList)
    if (part->PartRenderer())
      ElectroshockPart::GetOrCreate(token, part->transform, part->PartRenderer(), durationEfferct);
}

}  // namespace Logic::Character
