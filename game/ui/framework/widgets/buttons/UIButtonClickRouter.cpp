#include "game/ui/framework/widgets/buttons/UIButtonClickRouter.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/object/SceneObject.h"

namespace UI::Utils {

void UIButtonClickRouter::OnCreated() { Get<Button>()->clicked.Add(this, &UIButtonClickRouter::Route); }

void UIButtonClickRouter::Route() {
  if (routeToButton) routeToButton->Click();
}

}  // namespace UI::Utils
