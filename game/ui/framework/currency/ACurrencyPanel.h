#pragma once
#include "game/core/util/ActivationStack.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

namespace Model {
enum class CurrencyType : int;
}
class Button;
class CanvasGroup;
class EffectData;
class Image;
class Raycaster;
class Sprite;
class Text;

namespace UI::CurrencyPanelsBase {

// The counter of one currency above all windows: its amount, its plus button, and the coins that fly to it.
class ACurrencyPanel : public Component {
 public:
  Ref<Sprite> initialPusIcon, grayscalePlusIcon;
  Ref<Image> iconCurrency, iconPlus;
  Ref<Button> button;
  Ref<Text> labelCurrencyAmount;
  Ref<EffectData> flyingCurrencyEffect;  // none: coins
  FIELDS(ACurrencyPanel, Component, initialPusIcon, grayscalePlusIcon, iconCurrency, iconPlus, button,
         labelCurrencyAmount, flyingCurrencyEffect)

  class ClickedEventArgs {
   public:
    ClickedEventArgs(Ref<ACurrencyPanel> sender, Ref<Object> context) : sender(sender), context(context) {}
    virtual ~ClickedEventArgs() = default;
    Ref<ACurrencyPanel> Sender() const { return sender; }
    Ref<Object> Context() const { return context; }  // the level or window whose turn it is to answer
    bool IsActive() const { return isActive; }
    void Prevent() { isActive = false; }  // the panel's own answer; other listeners still hear of it

   private:
    Ref<ACurrencyPanel> sender;
    Ref<Object> context;
    bool isActive = true;
  };

  Event<ClickedEventArgs&> Clicked;
  Event<> AutoRefreshChanged, CurrencyAmountChanged, LateUpdating, LateUpdated, FlyEffectStarts, FlyEffectEnds;

  ACurrencyPanel();

  bool AutoRefresh() const { return !localRefresh; }  // it follows the player's balance
  void SetAutoRefresh(bool on);
  float CurrencyAmount() const { return currencyAmount; }
  void SetCurrencyAmount(float amount);  // the label follows at the end of the frame
  bool IsShown();
  bool IsFlyingEffectPlaying() const { return !flights.empty(); }
  ::Raycaster& Raycaster();
  ::CanvasGroup& CanvasGroup();
  virtual Ref<Transform> FlyingEffectTarget() const;

  ActivationStack& AutoRefreshDisabler() { return autoRefreshDisabler; }
  ActivationStack& VisibilityDisabler() { return visibilityDisabler; }
  ActivationStack& SelectionBlocker() { return selectionBlocker; }  // hides the button

  // The newest context gets the clicks, and the newest selection says whether the button shows.
  void PushContext(Ref<Object> context) { clickContext.push_back(context); }
  int RemoveContext(Ref<Object> context);
  void PushSelectionState(Ref<Object> context, bool selected);
  void RestoreSelectionState(Ref<Object> context);

  // Coins fly from a place of the canvas to the icon while the amount counts up. The balance is the caller's to change,
  // and so is auto refresh to switch on again, unless the stack is used. It ends even if the panel goes meanwhile.
  void StartFlyEffect(int currencyAmountToAdd, Vector2 firstPos, bool isSetLocalRefresh,
                      std::function<void()> onCompleted = {}, bool addDelay = false,
                      bool useAutorefreshDisablerStack = false, bool amimateCounter = true, bool stopSound = true,
                      Vector2 middlePos = {}, std::function<void(Ref<SceneObject>)> instanceInitializer = {});
  void StartFlyEffect(int currencyAmountToAdd, Model::CurrencyType currencyType, Vector2 firstPos,
                      bool isSetLocalRefresh, std::function<void()> onCompleted = {}, bool addDelay = false);
  virtual void PlayNotEnoughCurrencyAnimation();
  OPERATIONS(Component, PlayNotEnoughCurrencyAnimation)

  // Derived classes that override these call them too.
  void OnCreated() override;
  void OnLateFrame() override;
  void OnDisabled() override;

 protected:
  virtual void InternalOnButtonClickedHandler(ClickedEventArgs& args) = 0;
  virtual std::unique_ptr<ClickedEventArgs> GetClickedEventArgs(std::unique_ptr<ClickedEventArgs> baseArgs) {
    return baseArgs;
  }
  virtual std::string FormatCurrencyAmount(float amount) const;

 private:
  struct SelectionState {
    Ref<Object> context;
    bool selection;
  };
  struct Flight;

  void OnButtonClicked();
  void UpdateSelection();
  void SetHidden(bool hidden);
  void BeginFlight(std::shared_ptr<Flight> flight, bool isSetLocalRefresh);
  Routine Fly(std::shared_ptr<Flight> flight);
  Routine CountUp(int amount);
  void EndFlight(std::shared_ptr<Flight> flight);

  bool localRefresh = false, lateUpdateAction = false;
  float currencyAmount = 0;
  Tween shaker;
  std::vector<SelectionState> selectionStack;
  std::vector<Ref<Object>> clickContext;
  std::vector<std::shared_ptr<Flight>> flights;
  ActivationStack autoRefreshDisabler{"AutoRefreshDisabler"}, visibilityDisabler{"VisibilityDisabler"},
      selectionBlocker{"SelectionBlocker"};
};

}  // namespace UI::CurrencyPanelsBase

using UI::CurrencyPanelsBase::ACurrencyPanel;
