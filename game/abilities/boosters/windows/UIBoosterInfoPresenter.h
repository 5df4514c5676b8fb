/*
 * Declares a panel that its owner shows with Present and that reports its closing through OnClose.
 */
#pragma once
#include "runtime/object/SceneObject.h"

class Button;
class Text;
namespace Logic::Boosters {
struct BoosterData;
}

namespace Logic::Boosters::UI {

// The panel that says what a booster does.
class UIBoosterInfoPresenter : public Component {
 public:
  Ref<Button> closeButton;
  Ref<Text> descriptionLabel;
  FIELDS(UIBoosterInfoPresenter, Component, closeButton, descriptionLabel)

  std::function<void()> OnClose;

  bool IsShown() const { return isShown; }
  void Present(const BoosterData& booster);
  void Close();

 private:
  // Turns false as soon as Close begins, without waiting for the effects to run out.
  bool isShown = false;
};

}  // namespace Logic::Boosters::UI
