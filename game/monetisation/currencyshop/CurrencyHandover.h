#pragma once
#include "runtime/object/SceneObject.h"

namespace Model {
enum class CurrencyType : int;
}
class Text;

// Gold or jewels on their way from a label to their frozen counter: one counts down, they fly, the other counts up.
struct CurrencyHandover {
  Model::CurrencyType currency;
  int amount;
  float coinMoveTime, lifetime, speed;

  void Begin(Component& owner, Ref<Text> label, Vector2 start) const;
  void End() const;  // the counter follows the balance again

 private:
  static Routine CountUp(Model::CurrencyType currency, int coinToAdd);
  void Fly(Vector2 start) const;
};
