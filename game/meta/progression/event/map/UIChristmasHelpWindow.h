#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Hashtable;

namespace Logic::Global::GameEvents {
// The rules of the event, on pages to swipe through.
class UIChristmasHelpWindow : public AWindowBase {
 public:
  std::vector<Ref<Image>> swipeDots;  // one for each page
  FIELDS(UIChristmasHelpWindow, AWindowBase, swipeDots)

  void SetActiveDot(int index);

  void OnEnabled() override;
  void OnStart() override { SetActiveDot(0); }
  void OnDisabled() override;

 private:
  void OnPageChanged(const Hashtable& args);
};
}  // namespace Logic::Global::GameEvents
