#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"

class Hashtable;

namespace UICanvas::Window {

// The counter of resurrect stones, shown while the seasonal event runs. A tap leads to where more can be had.
class UIResurrectStoneIndicator : public ACurrencyPanel {
  FIELDS(UIResurrectStoneIndicator, ACurrencyPanel)

 public:
  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalOnButtonClickedHandler(ClickedEventArgs&) override;

 private:
  void ShowStones();
  void OnStonesReceived(const Hashtable&);
  void OnStonesUsed(const Hashtable& args);
};

}  // namespace UICanvas::Window
