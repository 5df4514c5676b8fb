/*
 * Narrows a dropdown's options by typed words while keeping the full list apart. Typing and
 * choosing only set a flag or remember a text; the late frame then rebuilds the shown list, finds
 * the remembered option in it by that text, and reports its index there.
 */
#include "game/devtools/widgets/FilteredDropdown.h"

#include <sstream>

#include "game/devtools/widgets/CustomDropDown.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/input/Input.h"

int FilteredDropdown::Value() const { return dropdown->Value(); }

void FilteredDropdown::SetValue(int value) {
  // While this is set, a change raised by the dropdown is not taken for a choice by the user, so
  // the value is reported just once, below.
  valueChagedFromCode = true;
  dropdown->SetValue(value);
  valueChagedFromCode = false;
  onValueChanged(value);
}

void FilteredDropdown::AddOptions(const Options& more) {
  All().insert(All().end(), more.begin(), more.end());
  OnOptionsChanged();
}

void FilteredDropdown::ClearOptions() {
  All().clear();
  OnOptionsChanged();
}

FilteredDropdown::Options FilteredDropdown::FilterBy(Options collection, const std::string& filter) {
  // Words may match in any order, and a filter without words keeps everything.
  std::istringstream words(Normalize(filter));
  for (std::string word; words >> word;)
    std::erase_if(collection,
                  [&](const std::string& option) { return Normalize(option).find(word) == std::string::npos; });
  return collection;
}

// Lowers the case and folds runs of separators into one space, none at either end: "Big_-Gun "
// becomes "big gun".
std::string FilteredDropdown::Normalize(const std::string& str) {
  std::string plain;
  for (unsigned char letter : str) {
    bool parts = letter == ' ' || letter == '_' || letter == '-';
    if (!parts)
      plain += static_cast<char>(std::tolower(letter));
    else if (!plain.empty() && !plain.ends_with(' '))
      plain += ' ';
  }
  if (plain.ends_with(' ')) plain.pop_back();
  return plain;
}

void FilteredDropdown::OnCreated() {
  dropdown->changed.Add(this, &Self::OnDropdownValueChanged);
  filter->changed.Add(this, &Self::OnFilterTyped);
  filterToggle->clicked.Add(this, &Self::OnToggleClicked);
  ResetFilter(false);
}

void FilteredDropdown::OnFrame() {
  if (!Input::BackDown()) return;
  ResetFilter(false);
  filterChanged = true;
  dropdown->Hide();
}

void FilteredDropdown::OnLateFrame() {
  // The rebuild must come before the remembered text is looked up, as the index is taken from the
  // rebuilt list. A hidden box counts as an empty filter.
  if (std::exchange(filterChanged, false))
    dropdown->SetOptions(FilterBy(All(), filter->object.ActiveSelf() ? filter->Value() : ""));
  if (!delayedValue) return;
  const Options& shown = dropdown->Options();
  auto found = std::ranges::find(shown, *delayedValue);
  // Falls back to the first option if the text is gone; among equal texts the first one wins.
  dropdown->SetValue(found == shown.end() ? 0 : static_cast<int>(found - shown.begin()));
  delayedValue.reset();
  onValueChanged(dropdown->Value());
}

FilteredDropdown::Options& FilteredDropdown::All() {
  // Copied on first use, before a filtered list replaces the dropdown's own options.
  if (!dropdownOptions) dropdownOptions = dropdown->Options();
  return *dropdownOptions;
}

void FilteredDropdown::OnOptionsChanged() {
  dropdown->SetOptions(All());
  filterChanged = true;
}

void FilteredDropdown::OnDropdownValueChanged(int) {
  if (valueChagedFromCode || delayedValue) return;
  // Keeps the text and not the index, because the index changes with the filter: entry 0 of a
  // narrowed list may be entry 7 of the full one.
  delayedValue = dropdown->Chosen();
  ResetFilter(false);
}

void FilteredDropdown::OnToggleClicked() {
  bool wasShown = filter->object.ActiveSelf();
  ResetFilter(!wasShown);
  // Closing the box widens the list again, so the current choice has to be found anew.
  if (wasShown && !delayedValue) delayedValue = dropdown->Chosen();
}

void FilteredDropdown::ResetFilter(bool isShown) {
  filter->object.SetActive(isShown);
  filter->SetValue("");
}
