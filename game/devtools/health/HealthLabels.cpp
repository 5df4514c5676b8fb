/*
 * Keeps a pool of texts and ties each to the component whose health it shows. Show drops unwanted
 * readings, releases labels whose owner is no longer read, then writes the rest. An owner keeps
 * its label between calls, which lets Write notice a changed health.
 */
#include "game/devtools/health/HealthLabels.h"

#include "game/devtools/health/HealthHandler.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace DebugMode {

// Adds only the missing labels, so a repeated call with the same count makes none.
void HealthLabels::Make(Ref<HealthHandler> overlay, int count, Color labelColor) {
  main = overlay;
  color = labelColor;
  while (std::ssize(labels) < count) labels.push_back({main->MakeText(color)});
}

void HealthLabels::Show(std::vector<Reading> readings) {
  std::erase_if(readings, [](const Reading& each) { return each.health <= 0 || !each.owner->object.IsActive(); });
  // Labels are released before any reading is written, so a newcomer can take a text freed in the
  // same call.
  for (Label& label : labels) {
    if (std::ranges::count(readings, label.owner, &Reading::owner) || !label.text) continue;
    label.owner = nullptr;
    label.text->object.SetActive(false);
  }
  for (const Reading& reading : readings) Write(reading);
}

int HealthLabels::FindEmpty() const {
  auto free = std::ranges::find_if(labels, [](const Label& label) { return !label.text->object.IsActive(); });
  return free == labels.end() ? -1 : static_cast<int>(free - labels.begin());
}

int HealthLabels::IndexOf(Ref<Component> owner) const {
  auto found = std::ranges::find(labels, owner, &Label::owner);
  // Null is refused because free labels have a null owner and would match it.
  return !owner || found == labels.end() ? -1 : static_cast<int>(found - labels.begin());
}

void HealthLabels::Blink(int index) {
  Label& label = labels.at(index);
  // Health that changes again during a blink updates the number but starts no second blink.
  if (label.blink.IsPlaying()) return;
  Ref<Text> text = label.text;
  label.blink = ColorTo(text, {1, 0, 0, 1}, 0.5f).Loops(2, Tween::BackAndForth).OnEnd([text, usual = color] {
    text->color = usual;
  });
  ScaleTo(text->transform, Vector3{1.1f, 1.1f, 0}, 0.45f).Loops(2, Tween::BackAndForth).OnEnd([text] {
    text->transform.SetLocalScale({1, 1, 0});
  });
}

void HealthLabels::Write(const Reading& reading) {
  int index = IndexOf(reading.owner);
  // Must come before lastHealth is overwritten. An owner without a label has index -1 here, so its
  // first number does not blink.
  if (index >= 0 && labels[index].lastHealth != reading.health) Blink(index);
  if (index < 0) index = FindEmpty();
  if (index < 0) return;
  Label& label = labels[index];
  label.owner = reading.owner;
  label.lastHealth = reading.health;
  label.text->text = FormatNumber(reading.health, "0");
  label.text->object.SetActive(true);
  main->PutAt(*label.text, reading.owner->transform.Position());
}

}  // namespace DebugMode
