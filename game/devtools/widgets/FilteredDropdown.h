#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class Button;
class CustomDropDown;
class InputField;

// A dropdown for long lists, with a box that narrows them down to what is typed.
class FilteredDropdown : public Component {
 public:
  using Options = std::vector<std::string>;

  Ref<CustomDropDown> dropdown;
  Ref<InputField> filter;
  Ref<Button> filterToggle;
  FIELDS(FilteredDropdown, Component, dropdown, filter, filterToggle)

  Event<int> onValueChanged;

  const Options& options() { return All(); }
  int Value() const;  // in the list as it is shown
  void SetValue(int value);
  void AddOptions(const Options& more);
  void ClearOptions();

  // Those that hold every word of the filter.
  static Options FilterBy(Options collection, const std::string& filter);
  static std::string Normalize(const std::string& str);

  void OnCreated() override;
  void OnFrame() override;
  void OnLateFrame() override;

 private:
  Options& All();
  void OnOptionsChanged();
  void OnFilterTyped(const std::string&) { filterChanged = true; }
  void OnDropdownValueChanged(int value);
  void OnToggleClicked();
  void ResetFilter(bool isShown);

  std::optional<Options> dropdownOptions;
  std::optional<std::string> delayedValue;  // to be selected once the shown list is rebuilt
  bool filterChanged = false, valueChagedFromCode = false;
};
