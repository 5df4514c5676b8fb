#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Text;

namespace DebugMode {

class HealthHandler;

// Numbers of one colour, each over a thing that has health. A number blinks when it changes.
class HealthLabels {
 public:
  struct Reading {
    Ref<Component> owner;
    float health;
  };

  void Make(Ref<HealthHandler> overlay, int count, Color labelColor);
  // All others are hidden, and so are the dead. Those that find no free text wait for one.
  void Show(std::vector<Reading> readings);
  int FindEmpty() const;                    // -1: all are in use
  int IndexOf(Ref<Component> owner) const;  // -1: it has none
  void Blink(int index);

 private:
  struct Label {
    Ref<Text> text;
    Ref<Component> owner{};
    float lastHealth = 0;
    Tween blink{};
  };
  void Write(const Reading& reading);

  Ref<HealthHandler> main;
  Color color;
  std::vector<Label> labels;
};

}  // namespace DebugMode
