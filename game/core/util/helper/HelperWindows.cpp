/*
 * Opens info windows and shows short notices. An info window is either loaded at once or queued
 * for a scene; both ways end in FillInfoWindow, which raises the shared flag
 * UIBase::isHelpWindowOpened, and both register a callback that lowers it again. Notices leave
 * this flag alone.
 */
#include "game/core/util/helper/Helper.h"
#include "game/meta/map/windows/UIInfoWindow.h"
#include "game/ui/framework/widgets/notices/UINotificationPlate.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/content/Content.h"

namespace {
void FillInfoWindow(Ref<UIInfoWindow> window, const std::string& title, const std::string& infoText,
                    const std::function<void()>& windowOpened) {
  UIBase::isHelpWindowOpened = true;
  // Even without a window the flag is raised and the callback runs.
  if (window) {
    window->SetHeaderText(title);
    window->SetText(infoText);
  }
  if (windowOpened) windowOpened();
}
}  // namespace

void Helper::ShowInfoWindow(const std::string& title, const std::string& infoText, std::function<void()> windowOpened) {
  // Captures copies, since the callback may run after the arguments are gone.
  auto fill = [=](Ref<SceneObject> created) {
    FillInfoWindow(created->Get<UIInfoWindow>(), title, infoText, windowOpened);
  };
  UIBase::LoadWindow("Info", fill, false, [] { UIBase::isHelpWindowOpened = false; });
}

void Helper::EnqueueInfoWindow(const UIWindowManager::SceneType& sceneIndex, const std::string& title,
                               const std::string& infoText, std::function<void()> windowOpened) {
  using namespace UIWindowManager;
  WindowManager::EnqueueOrScheduleWindow(sceneIndex, WindowHandler::Info, [=](UIInfoWindow& window) {
    FillInfoWindow(window, title, infoText, windowOpened);
    window.Closed.Add(Ref(window), [](auto&) { UIBase::isHelpWindowOpened = false; });
  });
}

void Helper::ShowNotification(const std::string& type, const std::string& text, float duration) {
  // The type is part of the path: "Gift" leads to "Prefabs/UI/GiftNotification". If no such
  // template loads, nothing is shown.
  Ref<SceneObject> prefab = Content::LoadTemplate("Prefabs/UI/" + type + "Notification");
  if (!prefab) return;
  Ref<SceneObject> canvas = SceneObject::FindInScenes("CanvasWindows");
  if (!canvas) {  // not every scene brings one
    canvas = ::Copy(Content::LoadTemplate("UI/Screen"));
    // The name lets the next call find this canvas instead of making another.
    canvas->SetName("CanvasWindows");
  }
  Ref<UINotificationPlate> plate = ::Copy(prefab, canvas->transform)->GetBelow<UINotificationPlate>();
  plate->SetPosition({0, 0});
  plate->Show(text, duration);
}
