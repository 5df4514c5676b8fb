/*
 * Builds a debug list with one row for each window template found below "UI/Windows". Each row is
 * a copy of a hidden template whose buttons show the window at once, put it in the queue or
 * schedule it for a chosen scene. A window's handler is looked up at the click, not while the rows
 * are built. The list of scenes moves to another parent while it is open and returns to its row
 * when closed.
 */
#include "game/core/extensions/TransformExtensions.h"
#include "game/devtools/widgets/CustomDropDown.h"
#include "game/ui/framework/windows/SceneType.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/object/SceneObject.h"
#include "runtime/text/Format.h"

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
  // Without dropdownItems, onClick receives an empty Choice. With them, dropdownSelectedItem must
  // be given too, as it is called without a test for null.
  void SetupButton(SceneObject& itemInstance, int index, std::function<void(Choice)> onClick,
                   const std::string& labelText, const std::vector<std::string>& dropdownItems = {},
                   Choice (*dropdownSelectedItem)(std::string_view) = nullptr);

  void OnCreated() override;

 private:
  void AddRow(const std::string& path);
  void LiftWhileOpen(Ref<CustomDropDown> dropdown);
};

namespace {
// By the whole path: a name such as "Win" is part of many.
TWindowHandler<UIWindowManager::Windows::AWindowBase> HandlerOfTemplate(const std::string& path) {
  // A handler already known for the path is preferred; only if none has it is one obtained from
  // the path itself.
  for (const IWindowHandler& handler : WindowHandler::GetAllHandlersReflection())
    if (handler.ResourcesPath() == path) return handler.AsBase();
  return WindowHandler::FromResouresPath(path);
}
}  // namespace

void AnyWindowOpener::SetupButton(SceneObject& itemInstance, int index, std::function<void(Choice)> onClick,
                                  const std::string& labelText, const std::vector<std::string>& dropdownItems,
                                  Choice (*dropdownSelectedItem)(std::string_view)) {
  // With the default name, index 2 looks for "button-2". The result is dereferenced at once, so
  // the row template must contain a button for each index used.
  Transform& button = *FindDeepChildB(itemInstance.transform, Format("{0}-{1}", buttonName, index));
  Ref<CustomDropDown> dropdown;
  if (!dropdownItems.empty()) {
    dropdown = FindDeepChildB(button, dropdownName)->Get<CustomDropDown>();
    dropdown->SetOptions(dropdownItems);
    LiftWhileOpen(dropdown);
  }
  // Everything is captured by value, because the parameters are gone by the time of the click. The
  // choice is read then as well, so it is the latest one, and the dropdown must have one.
  button.Get<Button>()->clicked.Add(Ref<Self>(this),
                                    [=] { onClick(dropdown ? dropdownSelectedItem(*dropdown->Chosen()) : Choice()); });
  FindDeepChildB(button, textName)->Get<Text>()->text = labelText;
}

void AnyWindowOpener::OnCreated() {
  // The template serves only for copying, so it is hidden here and AddRow switches each copy on.
  rowTemplate->SetActive(false);
  for (const std::string& path : Content::PathsBelow(SceneObject::StaticType(), "UI/Windows")) AddRow(path);
}

void AnyWindowOpener::AddRow(const std::string& path) {
  using UIWindowManager::WindowManager;
  // The options are display names, and SceneType::Parse has to read the chosen one back into a
  // scene.
  std::vector<std::string> scenes;
  for (const SceneType& scene : SceneType::AllValues()) scenes.push_back(scene.DisplayName());
  SceneObject& row = *Copy(rowTemplate, buttonsParent);
  // "UI/Windows/Shop/Win" gives "Win row". Without a slash, rfind returns npos, npos + 1 wraps to
  // 0, and the whole path is used.
  row.SetName(path.substr(path.rfind('/') + 1) + " row");
  row.SetActive(true);
  // The first button serves as the row's title; its click does nothing.
  SetupButton(
      row, 1, [](Choice) {}, path.substr(path.rfind('/') + 1));
  SetupButton(
      row, 2, [path](Choice) { WindowManager::ShowWindowImmediate(HandlerOfTemplate(path)); }, "immediate");
  SetupButton(
      row, 3, [path](Choice) { WindowManager::ShowOrEnqueueWindow(HandlerOfTemplate(path)); }, "enqueue");
  // The only button with a dropdown. value() throws if the chosen text could not be read as a
  // scene.
  SetupButton(
      row, 4, [path](Choice scene) { WindowManager::ScheduleWindow(scene.value(), HandlerOfTemplate(path)); },
      "schedule", scenes, &SceneType::Parse);
}

void AnyWindowOpener::LiftWhileOpen(Ref<CustomDropDown> dropdown) {
  // Parent and place are noted once, before the list is first opened, since after lifting they
  // could no longer be read from the dropdown.
  Ref<Transform> home = dropdown->transform.Parent();
  Vector3 place = dropdown->transform.LocalPosition();
  dropdown->Opened.Add(dropdownParent, [dropdown, above = dropdownParent] { dropdown->transform.SetParent(above); });
  dropdown->Closed.Add(home, [dropdown, home, place] {
    dropdown->transform.SetParent(home);
    dropdown->transform.SetLocalPosition(place);  // the rows may have been scrolled meanwhile
  });
}

}  // namespace IngameDebug
