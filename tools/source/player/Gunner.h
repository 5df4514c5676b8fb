#pragma once
#include "runtime/math/Random.h"
#include "tools/source/player/Arc.h"
#include "tools/source/player/Lookout.h"
#include "tools/source/player/Person.h"

namespace AutoPlay {

// The thumb that aims: it pulls until the dots lead to where the target will be, and lets go. Like a person it takes
// its time, and misjudges each shot a little: the more, the farther and the faster the target is.
class Gunner {
 public:
  Gunner(Lookout& lookout, Random& chance, const Person& person) : lookout(lookout), chance(chance), person(person) {}

  void Act(float now);  // once a frame
  void LetGo();

 private:
  void BeginAim(float now);
  void Judge();
  void LookAgain();
  void Aim(const Target& target, const Arc& shown, float now);
  Vector2 Guess(const Target& target, const Arc& shown) const;
  std::optional<Arc> Plan(const Arc& shown, Vector2 place) const;
  static std::optional<Arc> Lob(const Arc& shown, Vector2 place, float flattest, float slowest);
  std::optional<Arc> Drop(const Arc& shown, Vector2 place) const;
  void Correct(const Arc& shown, const Arc& wanted);
  void MoveThumb() const;
  void WatchShot();
  void Fire(float now);
  float Scatter();  // around 0, mostly within 1

  Lookout& lookout;
  Random& chance;
  const Person& person;

  bool isDown = false;
  bool swivels = false;  // the pull sets the angle too; a catapult's is fixed
  float dotSeconds = 0;  // from one of the aiming dots to the next
  Vector2 anchor;        // the pixel where the thumb came down
  float pull = 9, angle = 15;
  float topSpeed = 0, leastSpeed = 0;  // of a full pull and of the shortest, once he has seen one
  Vector2 misjudgement;
  float leadShare = 1;
  std::optional<Arc> flight;  // of his last shot, as the dots promised it
  std::optional<Vector2> shotPlace;
  float shotSlope = 0;
  float fall = 1;  // of his shots, as a share of what the dots promise
  Ref<SceneObject> aimedAt;
  float nextAim = 0, aimBegan = 0, steadyAt = 0, dotsSeen = 0;
};

}  // namespace AutoPlay
