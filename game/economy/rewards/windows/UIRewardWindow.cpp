/*
 * Fills a window with prizes and closes it. One LoadData turns a container into row data and
 * passes it to the other, which sets the texts, keeps the callback and starts FillRows. The rows
 * then appear over several frames, and the main button runs the callback before it closes the
 * window.
 */
#include "game/economy/rewards/windows/UIRewardWindow.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Rewarding {

void UIRewardWindow::OnCreated() {
  AWindowBase::OnCreated();
  mainButton->clicked.Add(this, &Self::OnMainButtonClicked);
}

void UIRewardWindow::LoadData(ContentType contentType, const GamePrizeUniqueItemsContainer& container,
                              const std::vector<std::string>& descriptionKeys, const std::string& titleText,
                              std::function<void()> callback) {
  using enum ShopPanelDataType;
  std::vector<UIRewardWindowItemData> rows;
  for (const GamePrizeRewardItem& prize : container) {
    // Decorations get a count of 0, which makes the row hide its number, while 5 of another kind
    // stay 5.
    bool isDecoration = prize.itemType == Decorations || prize.itemType == DecorationsBackground;
    rows.push_back({GamePrizeHelper::GetCardImage(prize), isDecoration ? 0 : prize.itemCount,
                    GamePrizeHelper::GetItemTitle(prize)});
  }
  LoadData(contentType, std::move(rows), descriptionKeys, titleText, std::move(callback));
}

void UIRewardWindow::LoadData(ContentType contentType, std::vector<UIRewardWindowItemData> data,
                              const std::vector<std::string>& descriptionKeys, const std::string& titleText,
                              std::function<void()> callback) {
  mainButtonClickCallback = std::move(callback);
  std::string description;
  // A line break goes in only once there is text before it: keys that give A and B make "A\nB",
  // and no keys leave the text empty.
  for (const std::string& key : descriptionKeys)
    description += (description.empty() ? "" : "\n") + LocalizationManager::GetTextByKey(key);
  windowTitleText->text = description;
  windowNameText->text = titleText;
  StartRoutine(FillRows(std::move(data)));
  uiButtonText->text = contentType == ContentType::Reward ? LocalizationManager::GetTextByKey("Get") : "Ok";
  if (contentType == ContentType::Reward) SoundsManager::PlaySound("Confeti");
}

// The rows come by value because the routine goes on after LoadData has returned, so it needs a
// list of its own.
Routine UIRewardWindow::FillRows(std::vector<UIRewardWindowItemData> rows) {
  for (const UIRewardWindowItemData& row : rows) {
    Copy(itemTemplate, rectTransformContent)->Get<UIRewardWindowItem>()->UpdateScrollObject(row);
    co_await NextFrame();
    // A new row can change the content's height, so the list is set back to its top after each
    // one.
    ScrollToTop();
  }
  co_await EndOfFrame();
  ScrollToTop();
}

void UIRewardWindow::ScrollToTop() { rectTransformContent->SetPlace({rectTransformContent->Place().x, 0}); }

void UIRewardWindow::OnMainButtonClicked() {
  if (!IsOpened()) return;
  // Taking the callback out first leaves the member empty, so a second click can't run it again.
  if (auto callback = std::exchange(mainButtonClickCallback, nullptr)) callback();
  OnButtonClickCloseWindow();
}

}  // namespace UI::Rewarding
