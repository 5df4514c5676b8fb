/*
 * Holds back pile elements until a projectile or a part of the player's side touches the catcher.
 * GiveWay then breaks the trap at once, whatever its health, and activates the elements. A stopper
 * hands its own damage to the catcher and reports its end when the catcher is destroyed.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "game/modes/tank/traps/defences/TankModePileElement.h"

class TankModeCatcherModel : public TankModeTrapModel {
  FIELDS(TankModeCatcherModel, TankModeTrapModel)
};

// A prop that holds back a pile, until any shot or the tank touches it.
class TankModeCatcherTrap : public TankModeTrapBase {
 public:
  std::vector<Ref<TankModePileElement>> pileElements;
  FIELDS(TankModeCatcherTrap, TankModeTrapBase, pileElements)

  Ref<TankModeCatcherModel> CurrentModel() const { return dynamic_cast<TankModeCatcherModel*>(BasicModel().Get()); }

 protected:
  void OnDetectProjectile(ContactSource, Logic::Projectile::BaseProjectile&, float) override { GiveWay(); }
  void OnWeaponPartHitTrap(WeaponPart& part) override;

 private:
  void GiveWay();
};

// A collider apart from the catcher, which passes its damage on to that.
class TankModeCatcherStopper : public Component, public IDamagedEntity {
 public:
  Ref<TankModeCatcherTrap> catcher;
  FIELDS(TankModeCatcherStopper, Component, catcher)

  float Health() const override { return health; }
  void OnHitOutside(float damage) override { catcher->OnHitOutside(damage); }

  void OnCreated() override;

 private:
  void OnCatcherDestroyed() { OnDestroyedAction(); }

  float health = 0;
};

void TankModeCatcherTrap::OnWeaponPartHitTrap(WeaponPart& part) {
  if (part.GetWeaponSide() == GameSide::Player1) GiveWay();
}

void TankModeCatcherTrap::GiveWay() {
  OnTrapDestroyed();
  // The elements start after the catcher's parts are hidden. Null entries are passed over.
  for (const auto& element : pileElements)
    if (element) element->Activate();
}

void TankModeCatcherStopper::OnCreated() {
  // Taken once from the catcher's model, so catcher must be set before creation. Hits lower the
  // catcher's health and not this.
  health = catcher->BasicModel()->health;
  catcher->OnDestroyedAction.Add(this, &Self::OnCatcherDestroyed);
}
