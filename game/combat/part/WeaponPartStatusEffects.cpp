// What burns, eats, pulls, freezes and electrifies a WeaponPart.
#include "game/characters/CharacterBase.h"
#include "game/combat/damage/OtherDamageSource.h"
#include "game/combat/damage/Suffering.h"
#include "game/combat/dot/Electriciable.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Time.h"

bool WeaponPart::IsUnitInvulnerable() const { return weaponBase && weaponBase->IsInvulnerability; }

// Where the tank halts, the edge of the view may lie for good across a cart that stands: there each part that is seen
// counts.
bool WeaponPart::IsUnitBeyondView() const {
  // The unit names one part to be measured for all of its parts. Without a unit, that part or a
  // level, nothing counts as beyond the view.
  Ref<WeaponPart> first = weaponBase ? weaponBase->partForCheckWeaponCanGetDamage : nullptr;
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (!first || !level || first->transform.Position().x <= level->HorizontalExtendRight()) return false;
  Ref<::SpriteRenderer> look = GetSpriteRenderer();
  // In tank mode a part past the edge is still within reach if its own sprite is seen. Bosses do
  // not get this exception, and a part without a sprite stays beyond view.
  return !IsActiveScene(SceneIndex::TankMode) || CheckIsBoss() || !look || !look->IsSeen();
}

void WeaponPart::KeepPaceWithDamage(SceneObject& effect) const {
  Ref<ParticleEmitControl> control = effect.Get<ParticleEmitControl>();
  if (control && GetWeaponSide() != GameSide::Player1) control->InitializeParticle(GameSide::Player1);
}

void WeaponPart::SetOnFire(float duration, float damage) {
  bool burns = partMaterial == WeaponPartMaterial::Wood || partMaterial == WeaponPartMaterial::Snow;
  // A part that burns already ignores a second fire: the running one is neither prolonged nor made
  // stronger.
  if (isOnFire || !burns || !object.ActiveSelf()) return;
  if (GetWeaponSide() == GameSide::Player1 && weaponBase->CheckTowerShieldIsActive()) return;
  if (GetWeaponSide() == GameSide::AI && (IsUnitInvulnerable() || isInvulnerability)) return;
  IsPartDestroyEffectCanPlay = false;
  isOnFire = true;
  fireEffect = EffectManager::GetContinuosEffect(EffectManager::EffectsType::FireOnCatapult, transform.Position());
  KeepPaceWithDamage(*fireEffect);
  fireEffect->transform.SetParent(transform);
  fireEffect->transform.SetLocalRotation({});
  for (const Ref<Transform>& child : fireEffect->transform.Children()) child->SetLocalAngles({90, 0, 0});
  // The first check asked ActiveSelf, this one asks IsActive. A part that passes only the first
  // wears the flame and the mark but takes no harm over time, and no routine will end its fire:
  // that is left to a call of DisableFire.
  if (!object.IsActive()) return;
  // The damage source is captured by value, so it does not end with this call, and the lambda is
  // mutable because PartHit takes a non-const pointer to it. Acid and the black hole do the same.
  auto burn = [this, fire = OtherDamageSource(OtherDamageSource::Type::DotFire)](float harm) mutable {
    PartHit(&fire, harm, false, false);
  };
  // Fire alone is scaled by a multiplier of the part; acid and the black hole pass their damage on
  // as given.
  fireEffectRoutine = StartRoutine(
      Suffer(duration, damage * fireDamageMultiplier, HarmPaceOf(GetWeaponSide()), burn, [this] { DisableFire(); }));
}

void WeaponPart::DisableFire() {
  isOnFire = false;
  // An effect that is already inactive goes straight back to the pool, and the exchange empties
  // the field so that the part cannot hand it back twice.
  if (fireEffect && !fireEffect->IsActive())
    ObjectPools::Return(std::exchange(fireEffect, nullptr));
  else
    ParticleEmitControl::LetDieDown(fireEffect);
}

// Unlike fire, acid asks neither for the material nor for the side: an invulnerable unit is spared
// on both sides. A part already under acid keeps the duration and damage it started with.
void WeaponPart::SetUnderAcid(float duration, float damage) {
  if (isUnderAcid || IsUnitInvulnerable() || IsUnitBeyondView() || (weaponBase && weaponBase->isGhostEffectActive))
    return;
  IsPartDestroyEffectCanPlay = false;
  isUnderAcid = true;
  acidEffect = EffectManager::GetEffectWithInit(EffectManager::EffectsType::AcidOnCatapult)
                   .WithParent(transform, false)
                   .WithLocalPosition({})
                   .WithLocalRotation({})
                   .WithPreInitialization([](const Pooling::PreInitializationArgs& args) {
                     args.instance->SetActive(false);  // which stops and clears its particles
                   })
                   .GetOrCreate();
  KeepPaceWithDamage(*acidEffect);
  if (!object.IsActive()) return;
  auto dissolve = [this, acid = OtherDamageSource(OtherDamageSource::Type::DotAcid)](float harm) mutable {
    PartHit(&acid, harm, false, false);
  };
  acidEffectRoutine =
      StartRoutine(Suffer(duration, damage, HarmPaceOf(GetWeaponSide()), dissolve, [this] { DisableAcid(); }));
}

void WeaponPart::DisableAcid() {
  isUnderAcid = false;
  ParticleEmitControl::LetDieDown(acidEffect);
}

void WeaponPart::SetBlackHoleEffect(float duration, float damage, Ref<Transform> blackHole) {
  if (isUnderBlackHoleEffect || IsUnitInvulnerable() || IsUnitBeyondView()) return;
  IsPartDestroyEffectCanPlay = false;
  isUnderBlackHoleEffect = true;
  if (weaponBase) weaponBase->isUnderBlackHoleEffect = true;
  if (!object.IsActive()) return;
  auto crumble = [this, blackHole,
                  hole = OtherDamageSource(OtherDamageSource::Type::DotBlackHole)](float harm) mutable {
    // The hole may vanish before the duration ends. The effect then runs on to its end without
    // harm. While the hole exists, its reach is worked out anew for each portion of harm.
    if (blackHole) PartHit(&hole, harm * ReachOfBlackHole(blackHole, transform), false, false);
  };
  blackHoleEffectRoutine = StartRoutine(
      Suffer(duration, damage, HarmPaceOf(GetWeaponSide()), crumble, [this] { DisableBlackHoleEffect(); }));
}

// The routine stops first, so that no further harm follows once the mark is gone.
void WeaponPart::StopBlackHoleEffect() {
  blackHoleEffectRoutine.Stop();
  DisableBlackHoleEffect();
}

// Its unit keeps the mark for the rest of its life.
void WeaponPart::DisableBlackHoleEffect() {
  isUnderBlackHoleEffect = false;
  if (weaponBase) weaponBase->isUnderBlackHoleEffect = true;
}

// Freezing a frozen part replaces its remaining time instead of adding to it: 2 seconds given 1
// second into a freeze of 5 end it after those 2. Penetrating frost overcomes the invulnerability
// of the unit, but neither the view check nor isPartCanFrozen.
void WeaponPart::SetFrozen(float duration, bool isPenetrating, bool /*isDivideHealth*/, bool isSetFrozenMask) {
  if ((IsUnitInvulnerable() && !isPenetrating) || IsUnitBeyondView() || !isPartCanFrozen) return;
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(weaponBase.Get());
  // On the player's side the armour of the first character alone shortens the freeze: with a
  // multiplier of 0.25, 4 seconds become 3.
  if (crewed && IsPlayerSide(weaponBase->GameSide()) && !crewed->GetAllCharacters().empty())
    if (const auto& first = crewed->GetAllCharacters().front())
      duration -= first->ArmourLogic().FrozenProtectionMultiplier() * duration;
  if (!object.IsActive()) return;
  isFrozenMask = isSetFrozenMask;
  frozenEffectRoutine.Stop();
  Stiffen(duration);
  if (isSetFrozenMask && !frozenPartChild && spriteRenderer)
    frozenPartChild = ::FrozenPart::GetOrCreate(transform, spriteRenderer);
  // Once more, for a part that it freezes may have frozen it in turn.
  frozenEffectRoutine.Stop();
  frozenEffectRoutine = StartRoutine(ThawAfter(duration));
}

void WeaponPart::Stiffen(float duration) {
  if (weaponBase) weaponBase->SetIsFrozen(true);
  // The state to return to is noted on the first freeze only. A second one would find the animator
  // off and the rotation locked, and thawing would then restore just that.
  if (!std::exchange(isFrozen, true)) {
    if (animator) {
      animatorState = animator->Enabled();
      animator->SetEnabled(false);
    }
    if (rigid) {
      rigidBodyType = rigid->Kind();
      freezRotation = rigid->Locks().rotation;
    }
  }
  if (!rigid) return;
  // Where both flags are set, the rotation lock wins and the body keeps its kind. Loosen has to
  // follow the same choice.
  if (isPartCanFreezRotating) {
    LockRotation(true);
  } else if (isPartCanStopMovingEnemy) {
    rigid->SetKind(BodyKind::Static);
    weaponBase->OnMovingPartFrozen();
  }
  weaponBase->OnPartFrozen(*this);
  // By now isFrozen is set, so a dependency that freezes this part in turn does not overwrite the
  // saved state. Parts without a body have returned above and do not pass the frost on.
  if (frozenDependency) frozenDependency->FreezeDependencies(duration);
}

void WeaponPart::LockRotation(bool locked) {
  BodyLocks locks = rigid->Locks();
  locks.rotation = locked;
  rigid->SetLocks(locks);
}

Routine WeaponPart::ThawAfter(float duration) {
  // A positive duration starts to count on the next frame; zero or less skips that extra frame.
  if (duration > 0) co_await NextFrame();
  co_await Seconds(duration);
  DisableFrozen(-1);
  if (weaponBase) weaponBase->OnPartUnFrozen(*this);
}

// A healthOld of -1 leaves the health as it is. Any other value is written back, except on parts
// of Player1.
void WeaponPart::DisableFrozen(float healthOld) {
  isFrozen = isFrozenMask = false;
  if (weaponBase) weaponBase->SetIsFrozen(false);
  if (healthOld != -1 && GetWeaponSide() != GameSide::Player1) currentComponentHelth = healthOld;
  // Gives back what Stiffen saved, so this belongs after a freeze; DisableWeaponEffects asks
  // isFrozen first for that reason.
  if (animator) animator->SetEnabled(animatorState);
  if (rigid) Loosen();
  // SetFrozen makes a mask only while this field is empty, so it has to be cleared for the next
  // freeze to get one.
  if (frozenPartChild) std::exchange(frozenPartChild, nullptr)->Releace();
}

void WeaponPart::Loosen() {
  // A part of a ground weapon that cannot stop the movement gets its rotation back whether or not
  // it could be locked, and its unit is told that it may move. The other branches mirror Stiffen:
  // rotation first, then the kind of the body.
  if (dynamic_cast<IGroundWeapon*>(weaponBase.Get()) && !isPartCanStopMovingEnemy) {
    LockRotation(freezRotation);
    weaponBase->OnMovingPartUnFrozen();
  } else if (isPartCanFreezRotating) {
    LockRotation(freezRotation);
  } else if (isPartCanStopMovingEnemy) {
    rigid->SetKind(rigidBodyType);
    weaponBase->OnMovingPartUnFrozen();
  }
}

// Ends fire, frost, acid and the black hole at once. Each routine is stopped before its effect is
// cleared, so that a late thaw or portion of harm cannot reach a part that has been cleaned up.
// Electricity is not touched here; StopElectricity does that.
void WeaponPart::DisableWeaponEffects() {
  fireEffectRoutine.Stop();
  if (isOnFire) DisableFire();
  frozenEffectRoutine.Stop();
  if (isFrozen) DisableFrozen(-1);
  acidEffectRoutine.Stop();
  if (isUnderAcid) DisableAcid();
  if (isUnderBlackHoleEffect) StopBlackHoleEffect();
  // Fire, acid and the black hole switched this off, and running out by themselves does not switch
  // it on again.
  IsPartDestroyEffectCanPlay = true;
}

IElectriciable& WeaponPart::Implementation() {
  // Built on first use and kept. Its callbacks hold a bare pointer to this part, which is why
  // OnDestroyed disposes of it.
  if (!electriciable)
    electriciable = std::make_shared<Electriciable>(
        object, [this](IDotCompatible::TickArgs tick) { PartHit(nullptr, tick.damage, false, false); },
        [this] { return weaponBase ? weaponBase->GameSide() : GameSide::None; },
        DotMultipleActivationType::MaxDuration);
  return *electriciable;
}

void WeaponPart::StopElectricity() {
  // Asks the field and not Implementation(), which would build one merely to stop it.
  if (electriciable) electriciable->Stop();
}

void WeaponPart::OnDisabled() { StopElectricity(); }

void WeaponPart::OnDestroyed() {
  if (electriciable) std::exchange(electriciable, nullptr)->Dispose();
}
