#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

namespace UI::Utils {

// Hands the clicks of its object's button on to another one.
class UIButtonClickRouter : public Component {
 public:
  Ref<Button> routeToButton;
  FIELDS(UIButtonClickRouter, Component, routeToButton)

  void OnCreated() override;

 private:
  void Route();
};

void UIButtonClickRouter::OnCreated() { Get<Button>()->clicked.Add(this, &UIButtonClickRouter::Route); }

void UIButtonClickRouter::Route() {
  if (routeToButton) routeToButton->Click();
}

}  // namespace UI::Utils
