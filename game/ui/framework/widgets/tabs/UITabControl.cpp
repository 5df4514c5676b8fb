/*
 * Numbers the tabs and, on a click, moves the selection before calling back, so the callback
 * already finds the new tab selected.
 */
#include "game/ui/framework/widgets/tabs/UITabControl.h"

void UITabControl::Initialize(std::function<void(int)> callback) {
  tabClickCallback = std::move(callback);
  if (items.empty()) LoadAllTabs();
  for (int i = 0; i < std::ssize(items); i++) items[i]->Initialize(*this, i);
}

void UITabControl::OnTabButtonClicked(int index) {
  OnTabActivated(index);
  if (tabClickCallback) tabClickCallback(index);
}

void UITabControl::OnTabActivated(int index) {
  for (int i = 0; i < std::ssize(items); i++) items[i]->SetSelectedState(i == index);
}

void UITabControl::DisableTab(int index) {
  // The tab is hidden but stays in the list, so the other indices keep their meaning.
  if (index >= 0 && index < std::ssize(items)) items[index]->object.SetActive(false);
}
