/*
 * Sets a module's parts up for one level: sprites and health first, then mass, then the module's
 * own InternalInit and last the extensions beside it, which thus find the parts ready.
 */
#include "game/modes/tank/player/modules/TankModeTankModule.h"

#include "game/modes/tank/player/looks/WeaponSpriteProvider.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "runtime/physics/Body.h"

class TankModeTankModule::HeathScaler : public Logic::Part::IWeaponPartHealthScalerProvider {
 public:
  explicit HeathScaler(float scaler) : scaler(scaler) {}
  float GetHealthScalerFor(const WeaponPart&) override { return scaler; }

 private:
  float scaler;
};

void TankModeTankModule::Initialize(Ref<TankModeTankData> tankData, int upgradeLevel) {
  isInitializing = true;
  // Without tank data the parts keep their sprites and health providers, but their mass is still
  // scaled.
  if (tankData) Dress(*tankData, upgradeLevel);
  for (const Ref<WeaponPart>& part : PresentParts())
    if (Ref<Body> body = part->GetRigidbody()) body->SetMass(body->Mass() * Data()->MassScaler()[upgradeLevel]);
  InternalInit(tankData, upgradeLevel);
  extensions = GetAll<ITankModeTankModuleExtension>();
  for (const auto& extension : extensions) extension->Initialize(*this, tankData, upgradeLevel);
  isInitializing = false;
  isInitialized = true;
}

void TankModeTankModule::Dress(const TankModeTankData& tankData, int upgradeLevel) {
  reskinner =
      std::make_shared<WeaponSpriteProvider>(upgradeLevel, tankData.SpriteAtlas(), tankData.BrokenSpriteAtlas());
  auto scaler = std::make_shared<HeathScaler>(Data()->HealthScaler()[upgradeLevel]);
  for (const Ref<WeaponPart>& part : PresentParts()) {
    part->SetHealthScaleProvider(scaler);
    part->SetSpriteProvider(reskinner);
  }
}

std::vector<Ref<WeaponPart>> TankModeTankModule::PresentParts() const {
  // Filters a copy, so parts itself keeps its empty entries and their order.
  std::vector<Ref<WeaponPart>> present = parts;
  std::erase_if(present, [](const Ref<WeaponPart>& part) { return !part; });
  return present;
}

void TankModeTankModule::OnDestroyed() {
  // The parts share this provider and may outlive the module's reference, so its atlases are let
  // go explicitly.
  if (reskinner) reskinner->Dispose();
  reskinner = nullptr;
  parts.clear();
  extensions.clear();
}
