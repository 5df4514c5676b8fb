/*
 * Keeps one choice of several and, while open, a list with a line for each option. Show() copies
 * the template, takes its first button as the pattern and has FillList() copy that for each
 * option. SetOptions(), SetValue() and a clicked line all go through Select(), which tells nobody:
 * its callers decide whether changed fires.
 */
#include "runtime/canvas/controls/Dropdown.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
  options = std::move(newOptions);
  Select(value);
  if (list) FillList();
}

void Dropdown::SetValue(int index) {
  int before = value;
  Select(index);
  if (value != before) changed(value);
}

std::optional<std::string> Dropdown::Chosen() const {
  if (options.empty()) return std::nullopt;
  return options[value];
}

void Dropdown::Show() {
  if (list) return;
  list = CreateList();
  linePattern = list->GetBelow<Button>(Inactive::Include)->object;
  // The pattern stays in the list unseen, since each later filling copies it again.
  linePattern->SetActive(false);
  FillList();
  list->SetActive(true);
}

void Dropdown::Hide() {
  // The list is forgotten first, so Show() can open another even if an override of DestroyList()
  // takes its time.
  if (list) DestroyList(std::exchange(list, nullptr));
}

void Dropdown::OnClick(const Finger&) {
  if (!IsInteractable()) return;
  list ? Hide() : Show();
}

void Dropdown::OnDisabled() {
  Control::OnDisabled();
  Destroy(std::exchange(list, nullptr));
}

Ref<SceneObject> Dropdown::CreateList() { return Copy(listTemplate, transform); }

void Dropdown::DestroyList(Ref<SceneObject> shown) {
  shown->SetActive(false);
  Destroy(shown);
}

void Dropdown::Select(int index) {
  // Of three options, 7 becomes 2. With none the upper bound is -1, and the outer max makes it 0.
  value = std::max(0, std::min(index, static_cast<int>(options.size()) - 1));
  if (caption) caption->text = Chosen().value_or("");
}

void Dropdown::FillList() {
  Ref<Transform> lines = linePattern->transform.Parent();
  for (const Ref<Transform>& old : lines->Children())
    if (&old->object != linePattern.Get()) Destroy(Ref<SceneObject>(old->object));
  for (int index = 0; index < std::ssize(options); index++) {
    Ref<SceneObject> line = Copy(linePattern, lines);
    line->SetName(options[index]);
    line->SetActive(true);
    line->GetBelow<Text>(Inactive::Include)->text = options[index];
    // The line that is chosen already counts too: a filter may have put another option there.
    line->Get<Button>()->clicked.Add(Ref<Dropdown>(this), [this, index] {
      Select(index);
      // Closed before changed is told, so listeners find no open list.
      Hide();
      changed(value);
    });
  }
}
