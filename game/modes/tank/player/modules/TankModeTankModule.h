/*
 * Holds what the tank's modules have in common: the parts, the extensions, the sprite provider and
 * the state of initialisation. A derived class supplies its data and does its own setup in
 * InternalInit. An extension adds behaviour beside the module, such as ramming damage, and reads
 * what it needs through Data().
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/player/modules/ITankModeTankModule.h"

class WeaponSpriteProvider;

// Gives its parts the look, health and mass of its level: the saved upgrade + 1, or 0 when it is not owned.
class TankModeTankModule : public Component, public ITankModeTankModule {
 public:
  std::vector<Ref<WeaponPart>> parts;
  FIELDS(TankModeTankModule, Component, parts)

  void Initialize(Ref<TankModeTankData> tankData, int upgradeLevel);  // once

  const std::string& Name() const override { return Component::Name(); }
  std::vector<Ref<Logic::Part::ITankModeWeaponPart>> Parts() const override { return {parts.begin(), parts.end()}; }
  std::vector<Ref<ITankModeTankModuleExtension>> Extentions() const override { return extensions; }
  bool IsInitializing() const override { return isInitializing; }
  bool IsInitialized() const override { return isInitialized; }

  void OnDestroyed() override;

 protected:
  // Engine, wheels and tracks use this level directly as the index into their tables, so it must
  // arrive already raised by one, not as the saved upgrade.
  virtual void InternalInit(Ref<TankModeTankData> tankData, int upgradeLevel) = 0;
  // Overrides dereference the results without a check, so null entries must stay out.
  std::vector<Ref<WeaponPart>> PresentParts() const;
  const std::shared_ptr<WeaponSpriteProvider>& Reskinner() const { return reskinner; }  // none without a platform

 private:
  class HeathScaler;
  void Dress(const TankModeTankData& tankData, int upgradeLevel);

  std::vector<Ref<ITankModeTankModuleExtension>> extensions;
  std::shared_ptr<WeaponSpriteProvider> reskinner;
  bool isInitializing = false, isInitialized = false;
};
