#include "game/core/pools/ObjectPools.h"
#include "game/ui/framework/windows/debugger/WindowHandlerPresenter.h"
#include "game/ui/framework/windows/manager/WindowManagerUtilityDebug.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/canvas/layout/Layout.h"

namespace UIWindowManager::IngameDebug {

// Shows developers which windows are open, queued and scheduled. Its template is Debug/Windows.
class WindowManagerDebugger : public Component {
 public:
  Ref<WindowHandlerPresenter> rowTemplate;
  Ref<SheduledWindowHandlerPresenter> scheduleRowTemplate;
  Ref<Transform> activeWindowsParent, currentQuqueParent, scheduleParent;
  Ref<WindowHandlerPresenter> topmostWindow;
  Ref<Text> motions;
  float timerDuration = 1;
  FIELDS(WindowManagerDebugger, Component, rowTemplate, scheduleRowTemplate, activeWindowsParent, currentQuqueParent,
         scheduleParent, topmostWindow, motions, timerDuration)

  void OnCreated() override;
  void OnLateFrame() override;

 private:
  void ListActiveWindows();
  void ListCurrentQueue();
  void ListSchedule();
  void ShowMainFigures();
  void Empty(Transform& list) const;

  bool activeCollectionChanged = true, currentQueueChanged = true, scheduleChanged = true;
  float timer = 0;
};

namespace {
using Debug = WindowManager::UtilityDebug;

template <class Row>
Row& AddRow(Ref<Row> model, Ref<Transform> list) {
  Ref<SceneObject> row = ObjectPools::WithInit(model->object, list).GetOrCreate();
  row->SetActive(true);
  Layout::Rebuild(RectTransform::Of(*list));  // the pool has moved the row from where it was laid out
  return *row->Get<Row>();
}
}  // namespace

void WindowManagerDebugger::OnCreated() {
  rowTemplate->object.SetActive(false);
  scheduleRowTemplate->object.SetActive(false);
  Debug::ActiveWindowsChanged.Add(Ref(this), [this] { activeCollectionChanged = true; });
  Debug::CurrentQueueChanged.Add(Ref(this), [this] { currentQueueChanged = true; });
  Debug::ScheduleChanged.Add(Ref(this), [this] { scheduleChanged = true; });
}

void WindowManagerDebugger::OnLateFrame() {
  if (std::exchange(activeCollectionChanged, false)) ListActiveWindows();
  if (std::exchange(currentQueueChanged, false)) ListCurrentQueue();
  if (std::exchange(scheduleChanged, false)) ListSchedule();
  timer += Time::realFrame;
  if (timer < timerDuration) return;
  timer = 0;
  ShowMainFigures();
}

void WindowManagerDebugger::ListActiveWindows() {
  Empty(*activeWindowsParent);
  for (const Ref<AWindowBase>& window : Debug::ActiveWindows())
    if (window) AddRow(rowTemplate, activeWindowsParent).Present(window->Handler());
  ShowMainFigures();
}

void WindowManagerDebugger::ListCurrentQueue() {
  Empty(*currentQuqueParent);
  if (!Debug::CurrentQueue()) return;
  for (const QueuedWindowHandler& entry : Debug::CurrentQueue()->Handlers())
    AddRow(rowTemplate, currentQuqueParent).Present(entry.Handler());
}

void WindowManagerDebugger::ListSchedule() {
  Empty(*scheduleParent);
  for (const auto& [scene, queue] : Debug::Schedule())
    for (const QueuedWindowHandler& entry : queue.Handlers())
      AddRow(scheduleRowTemplate, scheduleParent).Present(scene, entry.Handler());
}

void WindowManagerDebugger::ShowMainFigures() {
  Ref<AWindowBase> topmost = WindowManager::Utility::TopmostWindow();
  topmostWindow->Present(topmost ? topmost->Handler() : IWindowHandler());
  motions->text = std::to_string(Debug::WindowsInMotionCount());
}

void WindowManagerDebugger::Empty(Transform& list) const {
  for (const Ref<Transform>& child : list.Children())
    if (child != Ref(rowTemplate->transform) && child != Ref(scheduleRowTemplate->transform) &&
        child->Name() != "title")
      ObjectPools::Return(child->object);
}

}  // namespace UIWindowManager::IngameDebug
