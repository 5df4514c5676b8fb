/*
 * Sets off a barrel once and releases what its model holds. Weapon parts and projectiles reach
 * Detonate by way of a side check, splashes directly, and Explode and the trap's destruction lead
 * there too. Detonate plays the sound, shows the effect and has the initializers set it up, then
 * destroys the trap after a short delay. Destruction and detonation call each other, and the
 * isDestroyed and isDetonated tests are what end the circle.
 */
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ICanBeExploded.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tank/traps/TankModeTrapContactsDetector.h"
#include "game/modes/tank/traps/mines/TankModeBarrelMineTrapModel.h"
#include "runtime/object/Search.h"

// Bursts when it is touched, shot or reached by a blast, and leaves acid, fire or oil.
class TankModeBarrelMineTrap : public TankModeGroundTrap, public ICanBeExploded {
  FIELDS(TankModeBarrelMineTrap, TankModeGroundTrap)

 public:
  void Detonate();
  void Explode() override { Detonate(); }
  void OnTrapDestroyed() override;

  // A barrel must carry a model of this type, as Detonate uses the result without a test.
  Ref<ATankModeBarrelMineTrapModel> CurrentModel() const {
    return dynamic_cast<ATankModeBarrelMineTrapModel*>(BasicModel().Get());
  }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnDetectWeapon(ContactSource source, WeaponPart& part, float distance);
  void OnDetectProj(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float distance);
  void OnSplash(ContactSource source, Collider& collider, float distance);
  void OnTouchedBy(GameSide side);
  void ReleaseHazard(const EffectData& hazard, const IEffectSettings& settings);
  Ref<SceneObject> Show(const EffectData& effect, float seconds);

  bool isDetonated = false;
};

void TankModeBarrelMineTrap::OnEnabled() {
  TankModeGroundTrap::OnEnabled();
  contactsDetector->OnDetectWeaponPartAction.Add(this, &Self::OnDetectWeapon);
  contactsDetector->OnDetectProjectileAction.Add(this, &Self::OnDetectProj);
  contactsDetector->OnDetectAnyColliderAction.Add(this, &Self::OnSplash);
}

void TankModeBarrelMineTrap::OnDisabled() {
  TankModeGroundTrap::OnDisabled();
  if (!contactsDetector) return;
  contactsDetector->OnDetectWeaponPartAction.Remove(this, &Self::OnDetectWeapon);
  contactsDetector->OnDetectProjectileAction.Remove(this, &Self::OnDetectProj);
  contactsDetector->OnDetectAnyColliderAction.Remove(this, &Self::OnSplash);
}

void TankModeBarrelMineTrap::OnDetectWeapon(ContactSource, WeaponPart& part, float) {
  OnTouchedBy(part.GetWeaponSide());
}

void TankModeBarrelMineTrap::OnDetectProj(ContactSource, Logic::Projectile::BaseProjectile& projectile, float) {
  OnTouchedBy(projectile.CahcedLaunchSide());
}

void TankModeBarrelMineTrap::OnSplash(ContactSource source, Collider&, float) {
  // This action reports colliders of all kinds, so plain contacts are left to the two handlers
  // that know the side. A splash sets the barrel off whoever caused it.
  if (source == ContactSource::Splash) Detonate();
}

void TankModeBarrelMineTrap::OnTouchedBy(GameSide side) {
  // The AI's own parts and shots set it off only if the model has hasEnemyActivate.
  if (side != GameSide::AI || BasicModel()->hasEnemyActivate) Detonate();
}

void TankModeBarrelMineTrap::OnTrapDestroyed() {
  if (isDestroyed) return;
  TankModeGroundTrap::OnTrapDestroyed();
  // A barrel broken before it went off bursts here. When Detonate's own delayed call led here,
  // isDetonated is already set and this does nothing.
  Detonate();
}

void TankModeBarrelMineTrap::Detonate() {
  // Set before anything else, so that a second contact during the 0.1 s delay does not release the
  // hazard twice.
  if (std::exchange(isDetonated, true)) return;
  const ATankModeBarrelMineTrapModel& model = *CurrentModel();
  SoundsManager::PlaySound(model.destroyedSfx);
  if (model.destroyedFx) ReleaseHazard(*model.destroyedFx, model.EffectSettings());
  if (Ref<EffectData> burst = model.EffectSettings().AdditionalDestroyedFx()) Show(*burst, 3);
  InvokeDelayed(this, 0.1f, [this] { OnTrapDestroyed(); });
}

void TankModeBarrelMineTrap::ReleaseHazard(const EffectData& hazard, const IEffectSettings& settings) {
  auto* lasting = dynamic_cast<const IEffectSettingsDuration*>(&settings);
  // Acid stays for its clodDuration, 5 by default; blast and oil have no duration and get 3.
  Ref<SceneObject> effect = Show(hazard, lasting ? lasting->Duration() : 3);
  if (auto emitters = effect->Get<ParticleEmitControl>()) emitters->InitializeParticle(settings.Owner());
  // The initializers sit on the barrel and not on the effect, so a barrel needs the one that fits
  // its model's settings.
  for (const auto& initializer : GetAll<IEffectInitializer>()) initializer->Initialize(*this, *effect, settings);
}

Ref<SceneObject> TankModeBarrelMineTrap::Show(const EffectData& effect, float seconds) {
  return effect.BuilderAutoReturned(seconds)
      .WithPosition(transform.Position())
      .WithRotation(transform.Rotation())
      .GetOrCreate();
}
