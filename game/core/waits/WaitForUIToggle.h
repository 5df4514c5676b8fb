/*
 * Declares a wait that subscribes to its toggles on construction and unsubscribes on destruction.
 */
#pragma once
#include "game/core/waits/ListeningWait.h"
#include "runtime/object/Ref.h"

class Toggle;

namespace Extensions::CustomYieldInstructions {

// Until one of the toggles changes, either way.
class WaitForUIToggle final : public ListeningWait {
 public:
  explicit WaitForUIToggle(std::vector<Ref<Toggle>> toggles) : toggles(std::move(toggles)) { Reset(); }
  // Must happen here: in the base destructor the virtual RemoveListeners would no longer reach
  // this class.
  ~WaitForUIToggle() override { Dispose(); }

  void Dispose();

 private:
  bool AddListeners() override;
  void RemoveListeners() override;
  void OnChanged(bool) { End(); }

  std::vector<Ref<Toggle>> toggles;
};

}  // namespace Extensions::CustomYieldInstructions
