/*
 * Offers static calls for windows and levels that need the counters, so that they don't have to
 * hold a reference to the canvas. The instance part follows windows, night and pause through
 * events, and both parts meet in the one shared reference at the end of the class. Lookups return
 * null where a counter is absent, and the calls that take lists accept such nulls.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"

class Canvas;
class UITicketIndicator;
namespace UICanvas::Window {
class UIResurrectStoneIndicator;
}
namespace UIWindowManager {
class IWindow;
}

// The canvas of the scene's counters, which keeps above all windows, and the way to find and drive them. In a scene
// without one every list is empty and every call does nothing.
class CurrencyPanels : public Component {
 public:
  using Panels = std::vector<Ref<ACurrencyPanel>>;
  using Indicator = UICanvas::Window::UICurrencyIndicator;
  // T is the class that declares the handler, which may be a base of the listener.
  template <class T>
  using ClickedEventHandler = void (T::*)(ACurrencyPanel::ClickedEventArgs&);

  // Its order matters: a lookup returns the first panel that fits. Entries may be null.
  Panels panels;
  FIELDS(CurrencyPanels, Component, panels)

  static Ref<CurrencyPanels> Current();
  static Panels All();
  static Ref<Indicator> Currency(Model::CurrencyType type);
  static Ref<Indicator> Gold() { return Currency(Model::CurrencyType::Gold); }
  static Ref<Indicator> Jewel() { return Currency(Model::CurrencyType::Jewel); }
  static Ref<UITicketIndicator> Tickets();
  static Ref<UICanvas::Window::UIResurrectStoneIndicator> Artifacts();
  static void ForEach(const std::function<void(ACurrencyPanel&)>& action);

  static bool IsShown();
  static void SetIsShown(bool shown);

  // No panels mean all.
  static void PushContext(Ref<Object> context, const Panels& panels = {});
  static int RemoveContext(Ref<Object> context, const Panels& panels = {});

  // Listener and Base are deduced apart, so a derived listener can pass a handler it inherits. An
  // empty list adds nothing here; it does not stand for all.
  template <class Listener, class Base>
  static void AddClickedListener(Listener* listener, ClickedEventHandler<Base> operation, const Panels& panales) {
    for (const Ref<ACurrencyPanel>& panel : Present(panales)) panel->Clicked.Add(listener, operation);
  }
  // Takes the same listener and operation that were added.
  template <class Listener, class Base>
  static void RemoveClickedListener(Listener* listener, ClickedEventHandler<Base> operation, const Panels& panales) {
    for (const Ref<ACurrencyPanel>& panel : Present(panales)) panel->Clicked.Remove(listener, operation);
  }

  // The default is evaluated anew at each call, so it names the counters present at that moment.
  static void BlockSelection(int context, const Panels& panels = All());
  static void UnblockSelection(int context, const Panels& panels = All());
  static void SelectIndicator(Ref<Object> context, const Panels& panels);  // only these keep their buttons
  static void RestoreSelection(Ref<Object> context);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  static Panels Present(Panels some);
  void OnWindowsChanged(UIWindowManager::IWindow&) { Place(); }
  void OnPauseChanged(bool) { UpdateVisibility(); }
  void Place();
  void ChooseCamera(bool isNight);
  void UpdateVisibility();

  // Set by OnEnabled, or by the search in Current(), and cleared when its canvas goes off.
  static inline Ref<CurrencyPanels> current;
};
