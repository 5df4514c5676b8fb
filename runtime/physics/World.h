#pragma once
#include <box2d/box2d.h>

#include "runtime/physics/FlatMatrix.h"

class Body;
class Collider;
class Joint;

// The solver is at its best with things of a metre, and lets nothing fly faster than two lengths a step. So it sees
// every length at a quarter, and with it speeds, accelerations, forces and impulses; torques at a sixteenth; masses as
// they are.
constexpr float solverScale = 0.25f;
constexpr float torqueScale = solverScale * solverScale;
inline b2Vec2 ToSolver(Vector2 vector) { return {vector.x * solverScale, vector.y * solverScale}; }
inline Vector2 FromSolver(b2Vec2 vector) { return {vector.x / solverScale, vector.y / solverScale}; }
inline Collider& ColliderOf(b2Fixture& fixture) { return *reinterpret_cast<Collider*>(fixture.GetUserData().pointer); }

// All that takes part in physics, and the solver behind it.
class World : private b2DestructionListener {
 public:
  static World& The();

  b2World solver{{0, 0}};
  b2Body* ground;  // carries the colliders that belong to no body
  b2Body* frame;   // carries nothing: joints without a connected body hang on it

  std::vector<Body*> bodies;  // parents before their children
  std::vector<Collider*> colliders;
  std::vector<Joint*> joints;
  bool stale = false;  // shapes or masses wait for a refresh

  // Takes over whatever was moved, switched or changed since. Costs nothing when there is none: a search for a free
  // place asks a hundred times in a row.
  void Refresh();
  void Step();

  void Add(Body& body);
  void Remove(Body& body);

 private:
  World();
  void TakeAll();
  bool HasAnyMoved() const;
  static void LookAgain(const Transform& top);
  // The joints of a body go with it in the solver.
  void SayGoodbye(b2Joint* joint) override;
  void SayGoodbye(b2Fixture*) override {}
  void SortBodies();
  void BreakJoints();

  uint64_t taken = 0;  // changes of poses that the solver knows
};
