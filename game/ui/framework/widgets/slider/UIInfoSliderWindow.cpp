/*
 * Builds a page and a dot for each item, then lets the player swipe and settles on a whole page
 * after each release. SetData must come first, since it sets itemStep and starts BeginScrolling;
 * until that raises isInitialized, frames and MoveToElement do nothing. Scroll positions run from
 * 0 to 1, and itemStep converts between them and page numbers.
 */
#include "game/ui/framework/widgets/slider/UIInfoSliderWindow.h"

#include "game/core/sound/SoundsManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/layout/Layout.h"
#include "runtime/input/Input.h"

namespace UICanvas::Window::Common {

void UIInfoSliderWindow::OnCreated() {
  AAutoOpenWindow::OnCreated();
  closeWindowButton->clicked.Add(this, &UIInfoSliderWindow::OnCloseWindowButtonClick);
  scrollRect->SetEnabled(false);
}

void UIInfoSliderWindow::SetData(const UIInfoSliderData& data) {
  windowTitleText->text = LocalizationManager::GetTextByKey(data.titleLocalizationKey);
  dotList.clear();
  for (const UIInfoSliderDataItem& item : data.items) {
    dotList.push_back(Copy(data.dotTemplate, dotsContainer));
    dotList.back()->Deactivate();
    Ref<UIInfoSliderWindowItem> page = Copy(data.itemTemplate, sliderContainer);
    page->SetItemImage(item.itemSprite);
    page->SetItemText(item.localizationKey);
  }
  // The distance between neighbouring pages: five pages give 0.25, so page 3 rests at 0.75. A
  // single page gives 0, which PagesScrolled checks before dividing.
  itemStep = dotList.size() > 1 ? 1.0f / static_cast<float>(dotList.size() - 1) : 0;
  StartRoutine(BeginScrolling());
}

Routine UIInfoSliderWindow::BeginScrolling() {
  co_await RealSeconds(0.25f);
  isInitialized = true;
  scrollRect->SetEnabled(true);
  Layout::Rebuild(RectTransform::Of(scrollRect->transform));
  co_await NextFrame(3);
  MoveToElement(0);
}

void UIInfoSliderWindow::MoveToElement(int index) {
  if (!isInitialized) return;
  // Silent when the page stays the same, as on the first move to page 0 or when a short swipe
  // falls back.
  if (std::exchange(activeIndex, index) != index) SoundsManager::PlaySound("SwapPuzzle");
  scrollTween.Kill();
  scrollTween = TweenValue(scrollRect->Position().x, itemStep * static_cast<float>(index), 0.25f, [this](float x) {
    scrollRect->SetPosition({x, scrollRect->Position().y});
  });
  scrollTween.Clock(Clock::Real).Owner(this);
  ActivateDot(index);
}

void UIInfoSliderWindow::ActivateDot(int dotIndex) {
  for (int i = 0; i < std::ssize(dotList); i++) i == dotIndex ? dotList[i]->Activate() : dotList[i]->Deactivate();
}

void UIInfoSliderWindow::OnFrame() {
  if (!isInitialized) return;
  // A slide still running would pull against the finger.
  if (Input::PointerDown()) scrollTween.Kill();
  if (Input::PointerHeld()) ActivateDot(static_cast<int>(std::lround(PagesScrolled())));
  if (Input::PointerReleased() && !scrollTween) MoveToElement(PageToRestOn());
}

float UIInfoSliderWindow::PagesScrolled() const {
  return itemStep == 0 ? 0 : Clamp01(scrollRect->Position().x) / itemStep;
}

int UIInfoSliderWindow::PageToRestOn() const {
  float pages = PagesScrolled();
  int nearest = RoundToInt(pages);
  float beyond = pages - static_cast<float>(nearest);
  // A swipe short of the next page's half can still turn it. With sensitivity 0.5 the limit is
  // 0.25: from page 1, 1.2 falls back to 1 and 1.3 goes on to 2. PagesScrolled is clamped, so at
  // either end the excess can only point inwards.
  if (nearest != activeIndex || std::fabs(beyond) <= (1 - sensitivity) / 2) return nearest;
  return beyond >= 0 ? nearest + 1 : nearest - 1;
}

void UIInfoSliderWindow::OnCloseWindowButtonClick() {
  isInitialized = false;
  Close();
}

}  // namespace UICanvas::Window::Common
