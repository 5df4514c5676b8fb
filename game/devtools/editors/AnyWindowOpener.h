#pragma once
#include "game/ui/framework/windows/SceneType.h"
#include "runtime/object/SceneObject.h"

class CustomDropDown;

namespace IngameDebug {

// A row for every window of the game, with a button for each way to open it.
class AnyWindowOpener : public Component {
 public:
  Ref<Transform> buttonsParent;
  Ref<SceneObject> rowTemplate;
  std::string buttonName = "button", textName = "label", dropdownName = "dropdown";
  Ref<Transform> dropdownParent;  // where an open list is not cut off by the rows' mask
  FIELDS(AnyWindowOpener, Component, buttonsParent, rowTemplate, buttonName, textName, dropdownName, dropdownParent)

  using Choice = std::optional<SceneType>;
  void SetupButton(SceneObject& itemInstance, int index, std::function<void(Choice)> onClick,
                   const std::string& labelText, const std::vector<std::string>& dropdownItems = {},
                   Choice (*dropdownSelectedItem)(std::string_view) = nullptr);

  void OnCreated() override;

 private:
  void AddRow(const std::string& path);
  void LiftWhileOpen(Ref<CustomDropDown> dropdown);
};

}  // namespace IngameDebug
