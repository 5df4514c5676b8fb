/*
 * Points a finger at a control to teach it, and notes the first use of a control. The control's
 * name is the link: showing the finger stores it in the TutorialManager, and hiding or reporting
 * compares with it. A saved key makes a first use count once, also across runs.
 */
#include "game/ui/level/slots/ControlHints.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/storage/Saved.h"

namespace ControlHints {
namespace {

// Without a tutorial manager the answer is no, so HideFingerOver then does nothing.
bool IsFingerOver(const std::string& controlName) {
  return TutorialManager::instance && TutorialManager::instance->nameObjectUnderFinger == controlName;
}

void ReportFirstUse(const std::string& key, const std::string& controlName) {
  EventManager::buttonClickName(controlName);
  if (TutorialManager::instance) TutorialManager::instance->TutorialClicked(key, IsFingerOver(controlName));
}

}  // namespace

void ShowFinger(Vector3 place, float scale, const std::string& controlName) {
  TutorialManager& tutorials = *TutorialManager::instance;
  tutorials.ShowFinger(place.x, place.y, TutorialManager::ShopTutorialState::SIMPLE_FINGER, scale, nullptr, 3, 0, "UI");
  tutorials.nameObjectUnderFinger = controlName;
}

// The control must exist even when a place is given, since the argument of value_or is evaluated
// in either case. The finger's parameters wait until it exists, while the tutorial request goes
// out at once.
void AttachFinger(Component& host, Ref<Transform> control, const std::string& key, std::optional<Vector3> place) {
  ShowFinger(place.value_or(control->Position()), 1.2f, control->object.Name());
  InvokeWaitUntil(
      host, [] { return static_cast<bool>(TutorialManager::instance->finger); },
      [control] { TutorialManager::instance->SetFingerParameters(control, 25); });
  TutorialManager::instance->TutorialRequest(key);
}

void HideFingerOver(const std::string& controlName) {
  if (IsFingerOver(controlName)) TutorialManager::instance->HideFinger();
}

bool NoteUseByName(const std::string& controlName) {
  if (Saved::Has(KeyOf(controlName))) return false;
  // Saved before the report, so a listener that asks again finds the use already noted.
  Saved::SetText(KeyOf(controlName), controlName);
  ReportFirstUse(KeyOf(controlName), controlName);
  return true;
}

bool NoteUseByKey(const std::string& key, const std::string& controlName) {
  if (Saved::Has(key)) return false;
  Saved::SetInt(key, 1);
  ReportFirstUse(key, controlName);
  return true;
}

}  // namespace ControlHints
