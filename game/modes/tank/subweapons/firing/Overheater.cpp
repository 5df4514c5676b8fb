/*
 * Heat comes with each entering and goes on a timer, started by the constructor, that also runs
 * while other states play. Below the threshold OnEntering exits at once. At the threshold the
 * state stays, and the exit is left to Cool, once the heat is 0.
 */
#include "game/modes/tank/subweapons/firing/Overheater.h"

#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"

namespace AutomaticWeapons {

Overheater::Overheater(Ref<Component> host, float heatTreshold, float enterHeatCost, float heatCooldownPerSecond)
    : heatTreshold(heatTreshold), enterHeatCost(enterHeatCost), heatCooldownPerSecond(heatCooldownPerSecond) {
  InvokeDelayedRepeatingScaled(host, 1, 1, &PauseStack::GetSlowmoInverceScaler, [this] { Cool(); });
}

void Overheater::OnEntering() {
  // Capped, so one overheating costs a fixed rest: 15 at 0.6 a second is gone in 25 seconds.
  currentHeat = std::min(heatTreshold, currentHeat + enterHeatCost);
  ReportHeat();
  if (currentHeat < heatTreshold) return InternalExit();
  isOverheated = true;
  Overheated({});
}

void Overheater::Cool() {
  constexpr float roundingError = 1e-4f;  // must not cost another second
  if (isPaused || currentHeat <= 0) return;
  float left = currentHeat - heatCooldownPerSecond;
  if (left < roundingError) left = 0;
  if (std::exchange(currentHeat, left) != left) ReportHeat();
  // Cooling to 0 without having overheated ends nothing, for the state has already exited.
  if (currentHeat > 0 || !std::exchange(isOverheated, false)) return;
  InternalExit();
  OverheatEnds({});
}

void Overheater::ReportHeat() const {
  OverheatChaged({heatTreshold == 0 ? 0 : std::clamp(currentHeat / heatTreshold, 0.0f, 1.0f)});
}

}  // namespace AutomaticWeapons
