#pragma once
#include "game/core/waits/ListeningWait.h"
#include "runtime/object/Ref.h"

class Button;
struct Finger;

namespace Extensions::CustomYieldInstructions {

// Until one of the buttons is clicked. With "waitForPointerDown" a press is enough on those that have an EventTrigger.
class WaitForUIButtons final : public ListeningWait {
 public:
  WaitForUIButtons(bool waitForPointerDown, std::vector<Ref<Button>> buttons);
  ~WaitForUIButtons() override { Dispose(); }

  void Dispose();

 private:
  bool AddListeners() override;
  void RemoveListeners() override;
  void OnClick() { End(); }
  void OnPointerDown(const Finger&) { End(); }

  std::vector<Ref<Button>> buttons;
  bool waitForPointerDown;
};

}  // namespace Extensions::CustomYieldInstructions
