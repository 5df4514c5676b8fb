#pragma once
#include "runtime/object/SceneObject.h"

class Hashtable;
class Text;

namespace UICanvas::Window {

class UICurrencyIndicator;

// Splits the player's gold during a level: the counter keeps what he brought along, and this shows what he has earned.
class UIOneLevelCoinsPanel : public Component {
 public:
  Ref<SceneObject> contentHolder;
  Ref<Text> label, signLabel;
  FIELDS(UIOneLevelCoinsPanel, Component, contentHolder, label, signLabel)

  Ref<UICurrencyIndicator> Indicator() const { return indicator; }
  bool IsShown() const { return contentHolder->ActiveSelf(); }
  void SetIsShown(bool shown) { contentHolder->SetActive(shown); }
  void GameStarted() { SetIsShown(true); }
  OPERATIONS(Component, GameStarted)

  // The windows of the end run it down while the gold flies into the counter, which then does not follow the balance.
  bool CanEditCurrencyAmount() const;
  float CurrencyAmount() const { return currencyAmount; }
  void SetCurrencyAmount(float amount);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  struct Split {
    int64_t ofLevel, balance;
  };

  void Request();
  void OnGoldChanged(const Hashtable&) { Request(); }
  void OnRewardChanged(int) { Request(); }
  void Recompute();
  Split SplitBalance();

  bool lateAction = false, lateActionExecuting = false;
  int spendFromOneLevelGold = 0;
  float currencyAmount = 0;
  Ref<UICurrencyIndicator> indicator;
};

}  // namespace UICanvas::Window
