/*
 * Ties a counter to one currency and adds to its clicks the choice between a window and the shop's
 * scene. The balance reaches the label through the base class's amount, and only while auto
 * refresh is on do changes of the balance follow by themselves. The click arguments carry that
 * choice to the listeners, who may alter it for the click at hand.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/ui/framework/currency/ACurrencyPanel.h"

class Hashtable;

namespace UICanvas::Window {

// Shows the player's gold or jewels as they come and go. A click leads to where more can be had.
class UICurrencyIndicator : public ACurrencyPanel {
 public:
  Model::CurrencyType targetCurrency = Model::CurrencyType::Gold;
  bool redirectToShop = false;  // to the shop's scene, in place of the window
  FIELDS(UICurrencyIndicator, ACurrencyPanel, targetCurrency, redirectToShop)

  class CurrencyClickedEventArgs : public ClickedEventArgs {
   public:
    // Takes only sender and context from the base, so a Prevent() called on that one is not
    // carried over.
    CurrencyClickedEventArgs(const ClickedEventArgs& base, bool redirectToShop, bool withUserAccept)
        : ClickedEventArgs(base.Sender(), base.Context()),
          redirectToShop(redirectToShop),
          withUserAccept(withUserAccept) {}
    bool RedirectToShop() const { return redirectToShop; }
    bool WithUserAccept() const { return withUserAccept; }
    // Changes this click alone; the indicator's own field keeps its value for the next one.
    void PreventRedirection() { redirectToShop = false; }

   private:
    bool redirectToShop, withUserAccept;
  };

  Model::CurrencyType TargetCurrency() const { return targetCurrency; }
  // The opposite of SetAutoRefresh: true stops the counter from following the balance.
  void SetLocalRefresh(bool state) { SetAutoRefresh(!state); }
  Ref<Transform> GetIconPosition() const { return FlyingEffectTarget(); }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalOnButtonClickedHandler(ClickedEventArgs& args) override;
  std::unique_ptr<ClickedEventArgs> GetClickedEventArgs(std::unique_ptr<ClickedEventArgs> baseArgs) override;
  std::string FormatCurrencyAmount(float amount) const override;

 private:
  void ShowBalance();
  void CatchUp();
  void OnAmountChanged(const Hashtable& message);
  void OnNotEnough(const Hashtable& message);
  void AskAndGoToShop(bool withUserAccept) const;
};

}  // namespace UICanvas::Window
