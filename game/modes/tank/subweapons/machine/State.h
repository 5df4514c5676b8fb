#pragma once
#include <stdexcept>

#include "game/modes/tank/subweapons/machine/IState.h"
#include "runtime/object/SceneObject.h"

namespace AutomaticWeapons {

// What all states share. One never moves its machine on: it asks to be left, and whoever runs the machine decides.
// What a pause means is up to each kind.
class State : public IState {
 public:
  bool IsWantsExit() const override { return wantsExit; }
  bool IsActive() const override { return isActive; }
  void Initialize(StateMachine& owner) override;
  void Enter() override;
  void Exit() override;
  void Pause() override;
  void Resume() override;
  void InternalExit() { wantsExit = true; }

 protected:
  virtual void OnEntering() = 0;
  virtual void OnExiting() = 0;
  virtual void OnInitialized() {}

  Ref<Component> Host() const;  // runs its routines

  template <class Argument>
  static Argument Required(Argument argument, const std::string& name) {
    if (!argument) throw std::invalid_argument("Missing argument: " + name);
    return argument;
  }

  StateMachine* machine = nullptr;
  bool isPaused = false, wantsExit = false, isActive = false;
};

}  // namespace AutomaticWeapons
