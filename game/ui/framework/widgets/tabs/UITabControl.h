#pragma once
#include "game/ui/framework/widgets/tabs/UITabControlItem.h"

// A row of tabs of which one is selected.
class UITabControl : public Component {
 public:
  std::vector<Ref<UITabControlItem>> items;  // none: all below it
  FIELDS(UITabControl, Component, items)

  void LoadAllTabs() { items = GetAllBelow<UITabControlItem>(Inactive::Include); }
  void Initialize(std::function<void(int)> callback);
  void OnTabButtonClicked(int index);
  // Shows it as selected without calling back.
  void OnTabActivated(int index);
  void DisableTab(int index);

 private:
  std::function<void(int)> tabClickCallback;
};
