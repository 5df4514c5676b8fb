/*
 * A state that fires the loaded shot on entering, tells its listeners, and exits; loader and
 * calculator must have played before it.
 */
#pragma once
#include "game/modes/tank/subweapons/machine/EventCallback.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

class IProjectileLoader;
class IShootCalculator;
class IShooter;

struct ShotEventArgs {
  // Points at the shooter without owning it, so it is good only as long as the shooter lives.
  IShooter* Sender = nullptr;
};

// Lets listeners hear of shots without knowing the kind of shooter.
class IShooter : public IEventHandler<ShotEventArgs> {};

// Fires what is loaded. Its hits and misses are not the player's.
class ProjectileSingleShooter : public State, public IShooter {
 public:
  ProjectileSingleShooter(std::shared_ptr<IProjectileLoader> loader, std::shared_ptr<IShootCalculator> calculator)
      : calculator(Required(calculator, "calculator")), loader(Required(loader, "loader")) {}

  void Shoot();
  void RegisterCallback(const EventCallback<ShotEventArgs>& callback) override { Shot.Add(callback); }
  void UnregisterCallback(const EventCallback<ShotEventArgs>& callback) override { Shot.Remove(callback); }

 protected:
  void OnEntering() override { Shoot(); }
  void OnExiting() override {}

 private:
  std::shared_ptr<IShootCalculator> calculator;
  std::shared_ptr<IProjectileLoader> loader;
  EventCallbacks<ShotEventArgs> Shot;
};

}  // namespace AutomaticWeapons
