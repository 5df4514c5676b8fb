#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/time/Time.h"

// What the yard can't say by content alone. A written scene sees only what is active, so each piece lights a star when
// it has done its work.
class YardPiece : public Component {
 public:
  Ref<SceneObject> star;  // shows while something touches the trigger on this object, or a camera sees what it draws
  Ref<AWindowBase> window;
  FIELDS(YardPiece, Component, star, window)

  // Stops time until the window is closed.
  void OpenWindow() {
    Time::scale = 0;
    Ref<AWindowBase> opened = Copy(window);
    opened->Closed.Add(Ref<YardPiece>(*this), [](IWindow&) { Time::scale = 1; });
    opened->object.SetActive(true);
    WindowManager::RegisterExistingWindow(WindowHandler::FromName("Yard"), opened, true);
  }
  OPERATIONS(Component, OpenWindow)

  void OnTriggerEnter(Collider&) override { star->SetActive(true); }
  void OnTriggerExit(Collider&) override { star->SetActive(false); }
  void OnSeen() override { star->SetActive(true); }
  void OnUnseen() override { star->SetActive(false); }
};
