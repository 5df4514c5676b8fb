#pragma once
#include <map>
#include <optional>

#include "game/modes/tank/player/drive/DefaultTankMoverUserInputEvents.h"

// Decides who drives: only those of the highest priority are heard, all of them together. Whoever takes the tank over
// starts from CombineCurrentInputsToNewInput, so that it keeps its momentum.
class TankModeTankMoverController {
 public:
  using Input = std::shared_ptr<ITankMoverUserInputEvents>;
  enum DefaultPriorities { Default = 0, GeneralLevelLogic = 10, SkillUse = 20, Tutorial = 100, Highest = 9990 };

  TankModeTankMoverController() = default;
  TankModeTankMoverController(const TankModeTankMoverController&) = delete;
  ~TankModeTankMoverController() { Dispose(); }

  Event<> WantStartMoveLeft, WantStopMoveLeft, WantStartMoveRight, WantStopMoveRight;
  Event<std::function<void()>> WantSlowStop;
  Event<float> UpdateMaxAccelerationLimit, UpdateSpeedPercentage;

  void AddInputController(Input source, int priority);
  void RemoveInputController(const Input& source);
  std::optional<int> HigPriority() const;

  std::shared_ptr<DefaultTankMoverUserInputEvents> CombineCurrentInputsToNewInput() const;
  void CombineCurrentInputsAndFillTo(DefaultTankMoverUserInputEvents& target) const;

  void Update();
  void Dispose();

 private:
  void OnWantSlowStop(ITankMoverUserInputEvents& source, std::function<void()> onStop);

  std::map<Input, int> inputs;  // each with its priority
};
