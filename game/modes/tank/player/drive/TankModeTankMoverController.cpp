/*
 * Keeps the drivers with their priorities and merges those of the highest one into a single set of
 * wishes. Update sends the result out as events, limits first and then one call for each pedal. A
 * slow stop takes its own path: it is passed on at once, if its source is among those being heard.
 */
#include "game/modes/tank/player/drive/TankModeTankMoverController.h"

void TankModeTankMoverController::AddInputController(Input source, int priority) {
  // Adding a driver again thus changes his priority; emplace alone would keep the old one, and his
  // event would be listened to twice.
  RemoveInputController(source);
  source->WantSlowStop.Add(this, &TankModeTankMoverController::OnWantSlowStop);
  inputs.emplace(std::move(source), priority);
}

// The source is used again after the erase, so it must not refer to the key inside inputs. Dispose
// passes a copy for that reason.
void TankModeTankMoverController::RemoveInputController(const Input& source) {
  if (inputs.erase(source)) source->WantSlowStop.Remove(this, &TankModeTankMoverController::OnWantSlowStop);
}

std::optional<int> TankModeTankMoverController::HigPriority() const {
  std::optional<int> highest;
  // The first entry is compared with itself, so negative priorities work too. Without drivers the
  // result stays empty.
  for (const auto& [source, priority] : inputs) highest = std::max(highest.value_or(priority), priority);
  return highest;
}

// The copy keeps the wishes of this moment and does not follow its sources afterwards.
std::shared_ptr<DefaultTankMoverUserInputEvents> TankModeTankMoverController::CombineCurrentInputsToNewInput() const {
  auto snapshot = std::make_shared<DefaultTankMoverUserInputEvents>();
  CombineCurrentInputsAndFillTo(*snapshot);
  return snapshot;
}

void TankModeTankMoverController::CombineCurrentInputsAndFillTo(DefaultTankMoverUserInputEvents& target) const {
  std::optional<int> highest = HigPriority();
  bool left = false, right = false;
  // Without drivers both limits are full; otherwise they start at 0 so that the largest wins. Two
  // drivers at priority 20 with powers 0.3 and 0.8 give 0.8, and one at 10 with power 1 is
  // ignored.
  float acceleration = highest ? 0 : 1, power = acceleration;
  for (const auto& [source, priority] : inputs) {
    if (priority != highest) continue;
    left |= source->WantMoveLeft();
    right |= source->WantMoveRight();
    acceleration = std::max(acceleration, source->MaxAccelerationPercentage());
    power = std::max(power, source->EnginePower());
  }
  target.SetWantMoveLeft(left);
  target.SetWantMoveRight(right);
  target.SetMaxAccelerationPercentage(acceleration);
  target.SetEnginePower(power);
}

void TankModeTankMoverController::Update() {
  // Without drivers nothing is sent, so the wishes and limits sent last remain in force.
  if (inputs.empty()) return;
  DefaultTankMoverUserInputEvents merged;
  CombineCurrentInputsAndFillTo(merged);
  UpdateMaxAccelerationLimit(merged.MaxAccelerationPercentage());
  UpdateSpeedPercentage(merged.EnginePower());
  (merged.WantMoveLeft() ? WantStartMoveLeft : WantStopMoveLeft)();
  (merged.WantMoveRight() ? WantStartMoveRight : WantStopMoveRight)();
}

void TankModeTankMoverController::OnWantSlowStop(ITankMoverUserInputEvents& source, std::function<void()> onStop) {
  std::optional<int> highest = HigPriority();
  auto isHeard = [&](const auto& input) { return input.first.get() == &source && input.second == highest; };
  // A request from a driver who is outranked is dropped together with its callback.
  if (std::ranges::any_of(inputs, isHeard)) WantSlowStop(std::move(onStop));
}

// A second call finds nothing left to do. That matters because the destructor calls it too, after
// the mover's OnDestroyed may have done so.
void TankModeTankMoverController::Dispose() {
  for (EventBase* event :
       std::initializer_list<EventBase*>{&WantStartMoveLeft, &WantStopMoveLeft, &WantStartMoveRight, &WantStopMoveRight,
                                         &WantSlowStop, &UpdateMaxAccelerationLimit, &UpdateSpeedPercentage})
    event->Clear();
  while (!inputs.empty()) RemoveInputController(Input(inputs.begin()->first));
}
