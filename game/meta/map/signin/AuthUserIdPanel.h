/*
 * Shows a short message at the place of the id text to say it was copied; the copying itself isn't
 * done in ShowPopupText.
 */
#pragma once
#include "game/core/pools/ObjectPools.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/widgets/UIPopupText.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI {
// The place for an account's id, and the words that say it was copied.
class AuthUserIdPanel : public Component {
 public:
  Ref<UIButton> copyUserIdBtn;
  Ref<Text> userIdTxt;
  Ref<SceneObject> popupTextPrefab;
  bool userIdLineBreak = false;
  FIELDS(AuthUserIdPanel, Component, copyUserIdBtn, userIdTxt, popupTextPrefab, userIdLineBreak)

  void ShowPopupText() {
    Ref<SceneObject> popup =
        ObjectPools::WithInit(popupTextPrefab, transform, userIdTxt->transform.Position()).GetOrCreate();
    // The pool may hand back a popup used before, so the text is set on each call. The prefab must
    // carry a UIPopupText.
    popup->Get<UIPopupText>()->Show(LocalizationManager::GetTextByKey("Settings_UserIdCopied"));
  }
  OPERATIONS(Component, ShowPopupText)
};
}  // namespace UI
