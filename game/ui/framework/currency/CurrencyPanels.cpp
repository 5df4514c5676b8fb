/*
 * Passes calls on to the counters of one cached canvas, leaving out the null entries of its list.
 * While enabled, that canvas listens to windows, night mode and pause: a window that opens or
 * closes makes it place itself anew above the topmost one, while a pause only refreshes which
 * counters are visible. Contexts and selection states are kept by the panels themselves, so
 * whoever pushes one has to take it off again with the same context.
 */
#include "game/ui/framework/currency/CurrencyPanels.h"

#include "game/core/scenes/PauseStack.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/CurrencyType.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"
#include "game/ui/level/coins/UIResurrectStoneIndicator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"

namespace {
// Takes the first match in the order of the panels list, so of two counters of the same kind the
// later one is not reached. Null when there is none.
template <class Kind>
Ref<Kind> FirstPanelOfKind() {
  for (const Ref<ACurrencyPanel>& panel : CurrencyPanels::All())
    if (auto* found = dynamic_cast<Kind*>(panel.Get())) return found;
  return nullptr;
}
}  // namespace

Ref<CurrencyPanels> CurrencyPanels::Current() {
  // Searches the scene only when nothing is cached.
  if (!current) current = FindAny<CurrencyPanels>();
  // A canvas that is switched off counts as none. Clearing the cache too makes the next call
  // search again, so one that is enabled later can be found.
  if (current && !(current->Enabled() && current->object.IsActive())) current = nullptr;
  return current;
}

// The list comes by value, so dropping its nulls leaves the panels field and the caller's list as
// they were.
CurrencyPanels::Panels CurrencyPanels::Present(Panels some) {
  std::erase(some, nullptr);
  return some;
}

// Current() has to run first, because it refreshes the cached reference that is then read
// directly.
CurrencyPanels::Panels CurrencyPanels::All() { return Current() ? Present(current->panels) : Panels(); }

Ref<CurrencyPanels::Indicator> CurrencyPanels::Currency(Model::CurrencyType type) {
  for (const Ref<ACurrencyPanel>& panel : All())
    if (auto* indicator = dynamic_cast<Indicator*>(panel.Get()); indicator && indicator->TargetCurrency() == type)
      return indicator;
  return nullptr;
}

Ref<UITicketIndicator> CurrencyPanels::Tickets() { return FirstPanelOfKind<UITicketIndicator>(); }

Ref<UICanvas::Window::UIResurrectStoneIndicator> CurrencyPanels::Artifacts() {
  return FirstPanelOfKind<UICanvas::Window::UIResurrectStoneIndicator>();
}

void CurrencyPanels::ForEach(const std::function<void(ACurrencyPanel&)>& action) {
  if (!action) return;
  // The loop walks a copy of the list, so an action may change the panels field without upsetting
  // it.
  for (const Ref<ACurrencyPanel>& panel : All()) action(*panel);
}

// Asks the cached reference without a search, so the answer is false until OnEnabled or Current()
// has stored a canvas.
bool CurrencyPanels::IsShown() { return current && current->Get<Canvas>()->Enabled(); }

void CurrencyPanels::SetIsShown(bool shown) {
  if (!current) return;
  // Only the Canvas is switched, not this component or its object, so Current() still finds the
  // panels while they are hidden.
  current->Get<Canvas>()->SetEnabled(shown);
  current->Get<CanvasGroup>()->blocksTouches = shown;
}

void CurrencyPanels::PushContext(Ref<Object> context, const Panels& panels) {
  // Emptiness is tested before the nulls are dropped. An empty list reaches all counters, but a
  // list holding only a null, such as Gold() where there is no gold counter, reaches none.
  for (const Ref<ACurrencyPanel>& panel : panels.empty() ? All() : Present(panels)) panel->PushContext(context);
}

int CurrencyPanels::RemoveContext(Ref<Object> context, const Panels& panels) {
  int removed = 0;
  for (const Ref<ACurrencyPanel>& panel : panels.empty() ? All() : Present(panels))
    removed += panel->RemoveContext(context);
  return removed;
}

void CurrencyPanels::BlockSelection(int context, const Panels& panels) {
  // An empty list means no panels here, unlike in PushContext.
  for (const Ref<ACurrencyPanel>& panel : Present(panels)) panel->SelectionBlocker().Activate(context);
}

void CurrencyPanels::UnblockSelection(int context, const Panels& panels) {
  for (const Ref<ACurrencyPanel>& panel : Present(panels)) panel->SelectionBlocker().TryDeactivate(context);
}

void CurrencyPanels::SelectIndicator(Ref<Object> context, const Panels& panels) {
  // Each panel gets an entry, true or false, so that RestoreSelection can go over all of them with
  // the same context. If only jewels are listed, the jewel counter gets true and the gold counter
  // false. A null in the list matches nothing, since All() holds none.
  for (const Ref<ACurrencyPanel>& panel : All())
    panel->PushSelectionState(context, std::ranges::count(panels, panel) > 0);
}

void CurrencyPanels::RestoreSelection(Ref<Object> context) {
  for (const Ref<ACurrencyPanel>& panel : All()) panel->RestoreSelectionState(context);
}

void CurrencyPanels::OnEnabled() {
  // The canvas enabled last becomes the current one, even if another is still on.
  current = this;
  WindowManager::AnyOpening.Add(this, &CurrencyPanels::OnWindowsChanged);
  WindowManager::AnyClosed.Add(this, &CurrencyPanels::OnWindowsChanged);
  DarkModeManager::EnabledAndInitialized.Add(this, &CurrencyPanels::ChooseCamera);
  PauseStack::PauseChanged.Add(this, &CurrencyPanels::OnPauseChanged);
  // Windows may be open already, and no event will tell of those, so the first placing is done by
  // hand.
  Place();
}

void CurrencyPanels::OnDisabled() {
  WindowManager::AnyOpening.Remove(this, &CurrencyPanels::OnWindowsChanged);
  WindowManager::AnyClosed.Remove(this, &CurrencyPanels::OnWindowsChanged);
  DarkModeManager::EnabledAndInitialized.Remove(this, &CurrencyPanels::ChooseCamera);
  PauseStack::PauseChanged.Remove(this, &CurrencyPanels::OnPauseChanged);
  UpdateVisibility();
  // Another canvas may have taken over in the meantime, and then it has to stay current.
  if (current.Get() == this) current = nullptr;
}

void CurrencyPanels::Place() {
  ChooseCamera(DarkModeManager::instance && DarkModeManager::instance->IsEnabledAndInitialized());
  Ref<ISortingOrderRange> topmost = WindowManager::Utility::SortingStack().Topmost();
  Canvas& canvas = *Get<Canvas>();
  canvas.mode = CanvasMode::Camera;
  canvas.sortingLayer = WindowManager::DEFAULT_SORTING_LAYER_NAME;
  // If the topmost window reached up to 300 and the spacing were 10, the canvas would get 310.
  // Without a window the default order takes the place of the 300.
  canvas.order = (topmost ? topmost->SortingOrder().UpperSortingOrder() : WindowManager::DEFAULT_SORTING_ORDER) +
                 WindowManager::DEFAULT_SORTING_ORDER_SPACING;
  UpdateVisibility();
}

void CurrencyPanels::ChooseCamera(bool isNight) {
  Ref<Camera> camera;
  // Without a night manager, or when it gives no camera, the main camera is used below.
  if (Ref<DarkModeManager> night = DarkModeManager::instance)
    camera = isNight ? night->UiCamera() : night->CurrentCamera();
  Canvas& canvas = *Get<Canvas>();
  canvas.camera = camera ? camera : Camera::Main();
  canvas.mode = canvas.camera ? CanvasMode::Camera : CanvasMode::Over;
}

// While a battle runs only its gold is of interest.
void CurrencyPanels::UpdateVisibility() {
  // In other scenes the visibility of the counters is left as it is.
  if (!Helper::IsActiveSceneIsGameScene()) return;
  bool visible = PauseStack::IsGamePaused() || WindowManager::Utility::IsAnyModalWindowActive();
  for (const Ref<ACurrencyPanel>& panel : Present(panels)) {
    auto* indicator = dynamic_cast<Indicator*>(panel.Get());
    // Gold is passed over before the disabler is touched, so neither branch below changes it. In
    // an unpaused battle without a modal window the jewel counter is disabled, and pausing lifts
    // that again.
    if (indicator && indicator->TargetCurrency() == Model::CurrencyType::Gold) continue;
    visible ? panel->VisibilityDisabler().TryDeactivate(Id()) : panel->VisibilityDisabler().Activate(Id());
  }
}
