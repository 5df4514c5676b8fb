#pragma once
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/physics/Physics.h"
#include "runtime/time/Time.h"

// A shot as a lesson shows it with dots.
struct TutorialFlight {
  Vector2 impulse;
  int spacing = 35;  // steps of the solver from dot to dot
  float drag = 0.05f, gravityScale = 3.5f, mass = 10;

  // The first lies at the start.
  std::vector<Vector2> Dots(Vector2 place, int count) const {
    float tick = Time::step / Physics::velocityIterations / (Time::scale != 0 ? Time::scale : 1);
    Vector2 way = impulse * (tick / mass);
    std::vector<Vector2> dots;
    for (int step = 0; std::ssize(dots) < count; step++) {
      way = (way + Physics::gravity * (gravityScale * tick * tick)) * (1 - tick * drag);
      place += way;
      if (step % spacing == 0) dots.push_back(place);
    }
    return dots;
  }
};
