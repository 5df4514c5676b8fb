/*
 * Declares a prize window that either LoadData can fill, from a container or from finished row
 * data, and that keeps one callback for its button.
 */
#pragma once
#include "game/economy/rewards/windows/UIRewardWindowItem.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class GamePrizeUniqueItemsContainer;
class RectTransform;

namespace UI::Rewarding {

// A list of what the player gets. Only its button closes it.
class UIRewardWindow : public AWindowBase {
 public:
  INNER_ENUM(ContentType, None, Reward, Info)

  Ref<Button> mainButton;
  Ref<Text> uiButtonText, windowNameText, windowTitleText;
  // FillRows copies this for each row, so it must carry a UIRewardWindowItem.
  Ref<SceneObject> itemTemplate;
  Ref<RectTransform> rectTransformContent;
  FIELDS(UIRewardWindow, AWindowBase, mainButton, uiButtonText, windowNameText, windowTitleText, itemTemplate,
         rectTransformContent)

  void LoadData(ContentType contentType, const GamePrizeUniqueItemsContainer& container,
                const std::vector<std::string>& descriptionKeys, const std::string& titleText,
                std::function<void()> callback);
  void LoadData(ContentType contentType, std::vector<UIRewardWindowItemData> data,
                const std::vector<std::string>& descriptionKeys, const std::string& titleText,
                std::function<void()> callback);

  void OnCreated() override;

 protected:
  // Does nothing, so that going back can't skip the callback, which the main button runs.
  void InternalBack() override {}

 private:
  Routine FillRows(std::vector<UIRewardWindowItemData> rows);
  void ScrollToTop();
  void OnMainButtonClicked();

  // May be empty, and is emptied by the click that runs it.
  std::function<void()> mainButtonClickCallback;
};

}  // namespace UI::Rewarding
