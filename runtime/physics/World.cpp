#include "runtime/physics/World.h"

#include "runtime/object/Poses.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/Touches.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Loop.h"

namespace {
constexpr int positionIterations = 3;

const bool stepHooked = Loop::Hook(Loop::Phase::Solve, [] { World::The().Step(); });
const bool contactsHooked = Loop::Hook(Loop::Phase::Contacts, [] { Touches::The().Deliver(); });
}  // namespace

World& World::The() {
  static World* world = new World();  // outlives every static that refers to a component
  return *world;
}

World::World() {
  b2BodyDef standing;
  ground = solver.CreateBody(&standing);
  frame = solver.CreateBody(&standing);
  solver.SetContactListener(&Touches::The());
  solver.SetContactFilter(&Touches::The());
  solver.SetDestructionListener(this);
}

void World::SayGoodbye(b2Joint* joint) {
  if (auto* owner = reinterpret_cast<Joint*>(joint->GetUserData().pointer))
    owner->solved = nullptr;  // what the solver has freed
}

void World::Add(Body& body) {
  bodies.push_back(&body);
  body.depth = -1;
  stale = true;
  LookAgain(body.transform);
}

// What is below a new body may have belonged to one further up.
void World::LookAgain(const Transform& top) {
  for (Component* component : top.object.Components())
    if (auto* collider = detail::As<Collider>(component)) collider->seen = 0;
  for (const Transform* child : top.Below())
    if (!child->Get<Body>()) LookAgain(*child);
}

void World::Remove(Body& body) {
  std::erase(bodies, &body);
  stale = true;
}

void World::Refresh() {
  if (stale || HasAnyMoved()) TakeAll();
  taken = Poses::changes;
}

// Between two searches mostly just the line moves that shows what the first one found.
bool World::HasAnyMoved() const {
  if (Poses::changes - taken > Poses::known) return true;
  for (uint64_t change = taken; change != Poses::changes; change++)
    for (Component* component : Poses::last[change % Poses::known]->object.Components())
      if (detail::As<Body>(component) || detail::As<Collider>(component)) return true;
  return false;
}

void World::TakeAll() {
  for (Body* body : bodies) body->TakePose();
  SortBodies();
  for (Collider* collider : colliders) collider->Fit();
  if (stale) {
    for (Body* body : bodies) body->TakeMass();
    stale = false;
  }
  taken = Poses::changes;
}

// Poses are written from the top down: what a parent does to its children comes before their own.
void World::SortBodies() {
  auto higher = [](const Body* a, const Body* b) { return a->depth < b->depth; };
  if (!std::is_sorted(bodies.begin(), bodies.end(), higher)) std::stable_sort(bodies.begin(), bodies.end(), higher);
}

void World::Step() {
  TakeAll();  // layers too, whose changes nobody counts
  for (Joint* joint : joints) joint->Fit();
  Touches::The().BeforeStep();
  for (Body* body : bodies) body->BeforeStep();
  // Moved or not: this makes the solver look for new contacts now, where a changed layer or kind alone would wait for
  // the next step.
  frame->SetTransform({0, 0}, 0);
  solver.SetGravity(ToSolver(Physics::gravity));
  solver.Step(Time::step, Physics::velocityIterations, positionIterations);
  for (Body* body : bodies) body->AfterStep();
  BreakJoints();
}

void World::BreakJoints() {
  for (size_t i = joints.size(); i-- > 0;)
    if (joints[i]->IsOverloaded()) joints[i]->Break();
}
