/*
 * Decides whether a projectile is thrown back and with which settings, and tells listeners of
 * Repelled once it has been.
 */
#pragma once
#include "game/combat/repel/IProjectileRepeller.h"
#include "runtime/object/Component.h"

namespace Logic::Projectile {

// Makes a part or a shield throw back what hits it.
class ProjectileRepeller : public Component, public IProjectileRepeller {
 public:
  using CustomSettingsGetterHandler = std::function<RepelSettings(Ref<BaseProjectile>, RepelSettings& defaults)>;

  bool allowRepelling = true;
  RepelSettings repelSettings = RepelSettings::Repel();
  FIELDS(ProjectileRepeller, Component, allowRepelling, repelSettings)

  CustomSettingsGetterHandler CustomSettingsGetter;

  bool IsRepellingAllowed() const override { return allowRepelling; }
  void SetIsRepellingAllowed(bool allowed) override { allowRepelling = allowed; }
  // Names this object as the repeller on each call, so settings that were loaded or replaced still
  // carry it.
  RepelSettings& DefaultSettings() override;
  RepelSettings GetSettingsFor(Ref<BaseProjectile> projectile) override;
  // False for a null projectile or while repelling is off; then nothing is changed and no event is
  // raised.
  bool TryRepel(Ref<BaseProjectile> projectile) override;
};

}  // namespace Logic::Projectile
