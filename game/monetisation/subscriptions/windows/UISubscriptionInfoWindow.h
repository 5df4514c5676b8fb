/*
 * Declares the window that lists the perks, with its pictures drawn from one clothes set and its
 * text composed in code.
 */
#pragma once
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Text;
class UIButton;

namespace UI::Subscriptions {

// Describes the perks of the subscription.
class UISubscriptionInfoWindow : public AAutoOpenWindow {
 public:
  struct ImageSettings {
    Ref<Image> Target;
    // An entry left at the default shows the whole set.
    CharacterBodyRegion Region = CharacterBodyRegion::FullSet;
    RECORD(Target, Region)
  };

  std::vector<Ref<UIButton>> closeButtons;
  // Must be set before the window is enabled if there are any settings, since OnEnabled reads its
  // sprites.
  Ref<ClothesSetData> targetSet;
  std::vector<ImageSettings> settings;
  Ref<Text> descriptionText;
  FIELDS(UISubscriptionInfoWindow, AAutoOpenWindow, closeButtons, targetSet, settings, descriptionText)

  void EnableWindowFade(float, float showTime) override { AAutoOpenWindow::EnableWindowFade(valueFade, showTime); }
  void OnEnabled() override;

 private:
  static std::string Description();
};

}  // namespace UI::Subscriptions
