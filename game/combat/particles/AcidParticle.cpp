/*
 * Runs a pooled drop of acid from its taking, through its flight, to its return. OnCreated fills
 * the cache that InitOnGotFromPool restores, and the latter holds the drop still with its collider
 * off. ActivateAcidPart then detaches it and sets it moving, and the collider comes on a moment
 * later. The first trigger contact that PassesThrough does not wave through ends the drop: it is
 * hidden, its effect stays in the world, and the pool gets it back after a delay.
 */
#include "game/combat/particles/AcidParticle.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/kinds/CommonContactsDetector.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

void AcidParticle::OnCreated() {
  BindDetector();
  if (!contactsDetector) Log::Error("[Acid particle] Contacts detector not found");
  acidDurationTime = GameConsts::acidDurationTime;
  acidDamagePerSecond = GameConsts::acidDamagePerSecond;
  if (transform.Parent()) CachePlacement(transform);  // one that is an effect by itself is placed by its taker
  if (acidEffect) CachePlacement(acidEffect->transform);
}

void AcidParticle::BindDetector() {
  if (contactsDetector) return;
  contactsDetector = Get<CommonContactsDetector>();
  if (contactsDetector) contactsDetector->Initialize(this);
}

void AcidParticle::CachePlacement(Ref<Transform> of) {
  // The parent is kept along with the local values, because under another parent the same numbers
  // would mean another place.
  cache.CacheValue(of->Parent(), [of](Ref<Transform> parent) { of->SetParent(parent); });
  cache.CacheValue(of->LocalPosition(), [of](Vector3 place) { of->SetLocalPosition(place); });
  cache.CacheValue(of->LocalRotation(), [of](Quaternion rotation) { of->SetLocalRotation(rotation); });
  cache.CacheValue(of->LocalScale(), [of](Vector3 scale) { of->SetLocalScale(scale); });
}

void AcidParticle::InitializeParticle(GameSide newSide) {
  BindDetector();
  side = newSide;
  if (contactsDetector && contactsDetector->damagesData) contactsDetector->damagesData->ResetVariables();
}

// The values outlast a return to the pool, as the pool methods do not touch them. A caller that
// wants others has to pass them again.
void AcidParticle::InitializeParticle(GameSide newSide, float duration, float dps) {
  side = newSide;
  acidDurationTime = duration;
  acidDamagePerSecond = dps;
}

void AcidParticle::InitOnGotFromPool() {
  object.SetActive(true);
  cache.Restore();
  deactivateCalled = false;
  Get<Collider>()->SetEnabled(false);
  Get<Body>()->Stop();
  Get<Body>()->SetKind(BodyKind::Kinematic);
  if (!isFromProjectile)
    InvokeSkipFrames(CoroutineHolder::OneScene(), 2, [drop = Ref(this)] {
      // The wait runs on a holder outside the drop, which may be gone or switched off two frames
      // later; hence the counted reference and the test.
      if (drop && drop->object.IsActive()) drop->ActivateAcidPart();
    });

  if (emitControl) emitControl->EnableEmittion(false);
  if (acidEffect)
    for (const Ref<ParticleSystem>& system : acidEffect->GetAllBelow<ParticleSystem>()) {
      system->Stop();
      // Clears what is left of the last use, so that the effect starts anew.
      system->Clear();
      system->Play();
    }
  Got();
}

void AcidParticle::DisposeOnReturnedToPool() {
  // DeactivateAcidPart left the effect without a parent; it has to travel with the drop again
  // before the next use.
  if (acidEffect) acidEffect->transform.SetParent(transform);
  Get<Collider>()->SetEnabled(false);
  Returned();
}

void AcidParticle::ActivateAcidPart() {
  Leave(0.1f);
  Body& body = *Get<Body>();
  body.SetKind(BodyKind::Dynamic);
  body.Stop();
  // The sideways part is at most as large as the smallest upward one, so the leap leans 45 degrees
  // at the most, as with (100, 100).
  body.ApplyImpulse({Random::Shared().Range(-100.0f, 100.0f), Random::Shared().Range(100.0f, 200.0f)});
}

void AcidParticle::ActivateAcidPart(Vector3 velocity) {
  Leave(0.01f);
  Get<Body>()->SetVelocity(velocity * 0.5f);
}

// The collider stays off at first, or the drop could end on the very thing that it springs from.
void AcidParticle::Leave(float secondsUntilItTouches) {
  transform.SetParent(nullptr);
  transform.SetRotation({});
  Get<Collider>()->SetEnabled(false);
  InvokeDelayed(this, secondsUntilItTouches, [this] { Get<Collider>()->SetEnabled(true); });
}

void AcidParticle::OnTriggerEnter(Collider& other) {
  if (!PassesThrough(other.object)) DeactivateAcidPart();
}

// True means that the contact is ignored. A tagged object without its component is ignored too. A
// drop whose side is None has no own side, so limbs of any side stop it.
bool AcidParticle::PassesThrough(const SceneObject& other) const {
  auto isOwn = [this](GameSide theirs) { return side != GameSide::None && side == theirs; };
  if (other.HasTag(Tags::CharacterPart)) {
    auto limb = other.Get<Logic::Character::CharacterPart>();
    return !limb || isOwn(limb->GetCharacterSide());
  }
  if (other.HasTag(Tags::CatapultPart)) {
    Ref<WeaponPart> part = other.Get<WeaponPart>();
    return !part || (part->WeaponBase() && isOwn(part->WeaponBase()->GameSide()));
  }
  if (other.HasTag(Tags::DestroyedCatapultPart)) return static_cast<bool>(other.Get<AcidParticle>());
  if (other.HasTag(Tags::ObstaclePart)) return !other.Get<Logic::Additional::Obstacle::ObstaclePart>();
  for (const char* tag :
       {Tags::TowerWeapon, Tags::TowerPart, Tags::CheckingCapsule, Tags::DestroyedProjectilePart, Tags::Untagged})
    if (other.HasTag(tag)) return true;
  // A tag that is not named above ends the drop.
  return false;
}

void AcidParticle::DeactivateAcidPart() {
  // Several contacts may come in one step, and only the first may schedule a return.
  if (std::exchange(deactivateCalled, true)) return;
  if (acidEffect) {
    acidEffect->transform.SetParent(nullptr);
    if (emitControl) emitControl->DisableEmittion(false);
  }
  // The drop vanishes at once, but the detached effect has 1.5 seconds to fade before it is
  // fetched back.
  ObjectPools::ReturnDelayed(object, 1.5f);
  object.SetActive(false);
}
