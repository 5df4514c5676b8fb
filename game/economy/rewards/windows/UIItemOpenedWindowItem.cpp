/*
 * Fills one card from its notice and passes a click on to that notice. SetData keeps the notice,
 * connects the button and runs the notice's ShowAction if it has one; the setters skip whatever
 * parts a card's template lacks. The pointed card adds a finger that comes after a delay, shows
 * while its window is on top and goes when the card is disabled.
 */
#include "game/economy/rewards/windows/UIItemOpenedWindowItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/ui/level/notices/UnlockItem.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"

namespace UICanvas::Window {

void UIItemOpenedWindowItem::SetData(Notice item) {
  cachedItem = std::move(item);
  itemButton->clicked.Add(this, &Self::OnItemButtonClicked);
  if (cachedItem->ShowAction) cachedItem->ShowAction();
}

// ClickAction returns a function, which the second pair of brackets calls; it is asked for at the
// click, not when the card is filled.
void UIItemOpenedWindowItem::OnItemButtonClicked() { cachedItem->ClickAction()(); }

void UIItemOpenedWindowItem::SetTitle(const std::string& text) {
  if (titleText) titleText->text = text;
}

void UIItemOpenedWindowItem::SetDescription(const std::string& text) {
  if (descriptionText) descriptionText->text = text;
}

void UIItemOpenedWindowItem::SetIcon(Ref<Sprite> sprite) {
  if (itemImage) itemImage->sprite = sprite;
}

void UIItemOpenedWindowItem::Describe(const std::string& key) {
  SetDescription(LocalizationManager::GetTextByKey(key));
}

void UIItemOpenedWindowItem::ShowGood(Ref<Sprite> icon) {
  // Hides the whole card, not just its picture.
  if (!icon) return object.SetActive(false);
  SetIcon(icon);
  Describe("OpenedItems");
}

void UIItemOpenedWindowPointedItem::ShowFingerSoon() {
  // The tween is kept so that OnDisabled can stop it before the finger is made.
  fingerWaitTween = CallAfter(0.5f, Clock::Real, this, [this] {
    tutorialFinger = Copy(Content::LoadTemplate("Tutorials/ShopFinger"), itemButton->transform);
    tutorialFinger->transform.SetLocalPosition({40, 60, 0});  // so that the hand leaves the words free
    tutorialFinger->transform.SetLocalScale({50, 50, 50});
  });
}

void UIItemOpenedWindowPointedItem::OnFrame() {
  // Checked each frame, since another window can come on top or go at any time.
  if (tutorialFinger) tutorialFinger->SetActive(window && window->IsTopmostWindow());
}

void UIItemOpenedWindowPointedItem::OnDisabled() {
  // Without this, a card disabled within the half second would still get its finger.
  fingerWaitTween.Kill();
  if (tutorialFinger) Destroy(tutorialFinger);
}

}  // namespace UICanvas::Window
