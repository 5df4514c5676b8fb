/*
 * Keeps the heat of a gun from one shot to the next and tells listeners of it. One event is raised
 * on overheating, one when the gun is cold again, and one on each entering and each cooling step
 * that changes the heat. The first two let a gun react, while the cycle is held up by the state
 * itself.
 */
#pragma once
#include "game/modes/tank/subweapons/machine/EventCallback.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

struct OverheatEventArgs {};
struct OverheatEndsEventArgs {};
struct OverheatChangedEventArgs {
  // The share of the threshold, from 0 to 1: a heat of 6 at a threshold of 15 gives 0.4.
  float NormalizedOverheatValue = 0;
};

// Gets hotter with each entering, and cooler with each second. At its threshold it holds the cycle up until it is cold.
class Overheater : public State,
                   public IEventHandler<OverheatEventArgs>,
                   public IEventHandler<OverheatEndsEventArgs>,
                   public IPersistantEventHandler<OverheatChangedEventArgs> {
 public:
  Overheater(Ref<Component> host, float heatTreshold, float enterHeatCost, float heatCooldownPerSecond);

  bool IsOverHeated() const { return isOverheated; }

  void RegisterCallback(const EventCallback<OverheatEventArgs>& call) override { Overheated.Add(call); }
  void UnregisterCallback(const EventCallback<OverheatEventArgs>& call) override { Overheated.Remove(call); }
  void RegisterCallback(const EventCallback<OverheatEndsEventArgs>& call) override { OverheatEnds.Add(call); }
  void UnregisterCallback(const EventCallback<OverheatEndsEventArgs>& call) override { OverheatEnds.Remove(call); }
  void RegisterCallback(const EventCallback<OverheatChangedEventArgs>& call) override { OverheatChaged.Add(call); }
  void UnregisterCallback(const EventCallback<OverheatChangedEventArgs>& call) override { OverheatChaged.Remove(call); }

 protected:
  void OnEntering() override;
  void OnExiting() override {}

 private:
  void Cool();
  void ReportHeat() const;

  float heatTreshold, enterHeatCost, heatCooldownPerSecond;
  float currentHeat = 0;
  // Set from reaching the threshold until the heat is 0, not merely until it is below the
  // threshold.
  bool isOverheated = false;
  EventCallbacks<OverheatEventArgs> Overheated;
  EventCallbacks<OverheatEndsEventArgs> OverheatEnds;
  EventCallbacks<OverheatChangedEventArgs> OverheatChaged;
};

}  // namespace AutomaticWeapons
