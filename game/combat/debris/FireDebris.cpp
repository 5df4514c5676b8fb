/*
 * Lights flames on a piece of debris, with their crackling, and puts them out in one of two ways.
 * DeactivateFirePart ends the burning for good and removes the component, while
 * DeactivateProjectilePart leaves the flames behind for 1.5 seconds and then takes them back for
 * another throw.
 */
#include "game/combat/debris/FireDebris.h"

#include "game/combat/contacts/kinds/CommonContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/GameMessages.h"

void FireDebris::Initialize() {
  if (!contactsDetector) contactsDetector = Get<CommonContactsDetector>();
  if (contactsDetector) contactsDetector->Initialize(this);
}

void FireDebris::ActivateFirePart() {
  if (!emitControl) {
    fireEffect = EffectManager::GetContinuosEffect(EffectManager::EffectsType::FireOnParticle, transform.Position());
    emitControl = fireEffect->Get<ParticleEmitControl>();
    fireEffect->transform.SetParent(transform);
  }
  destroyParticleTween.Complete();  // thrown again before its flames were back
  SoundsManager::PlaySound("FireDebris", object.Id(), SoundRepeat::Once, {.volume = 0.75f, .maxAmountOnScene = 2});
}

void FireDebris::DeactivateFirePart() {
  // fireEffect is set only when flames were borrowed, so it tells these from the piece's own,
  // which are destroyed once they have faded.
  if (fireEffect) {
    ParticleEmitControl::LetDieDown(fireEffect);
  } else if (emitControl) {
    LeaveFlames();
    Destroy(emitControl->object, 1.5f);
  }
  emitControl = nullptr;
  if (contactsDetector) contactsDetector->damagesData = nullptr;  // it stays on the piece, which may be cold next time
  StopCrackling();
  Destroy(Ref<Component>(this));
}

void FireDebris::DeactivateProjectilePart() {
  // A failure is reported and goes no further, so that ProjectileDebrisParticle::ForceDeactivate
  // still gets to put the piece away.
  try {
    StopCrackling();
    if (!emitControl) return;
    LeaveFlames();
    destroyParticleTween.Kill();
    destroyParticleTween = CallAfter(1.5f, Clock::Real, this, [this] { TakeFlamesBack(); });
  } catch (const std::exception& failure) {
    GameMessages::SendMessage(std::string("Fire debris ->") + failure.what(), false, false);
  }
}

void FireDebris::LeaveFlames() {
  // Off the piece, the last flames can fade where they are while it is switched off.
  emitControl->transform.SetParent(nullptr);
  emitControl->DisableEmittion(false);
}

void FireDebris::TakeFlamesBack() {
  // The flames may have gone during the delay.
  if (!emitControl) return;
  emitControl->transform.SetParent(transform);
  emitControl->transform.SetPosition(transform.Position());
  emitControl->EnableEmittion(false);
}

// The object's id keeps the crackling of other pieces going.
void FireDebris::StopCrackling() const { SoundsManager::StopSound("FireDebris", object.Id()); }

void FireDebris::OnDestroyed() {
  // The pending call would use this component after its end.
  destroyParticleTween.Kill();
  StopCrackling();
}
