#pragma once
#include <unordered_map>

#include "runtime/physics/Contact.h"
#include "runtime/physics/World.h"

// Which colliders touch. The solver tells of each piece of a shape, and only where one of two bodies is dynamic; the
// components on either side hear of each pair of colliders once. While the solver runs nothing may change, so they hear
// of it after the step.
class Touches : public b2ContactListener, public b2ContactFilter {
 public:
  static Touches& The();

  void BeforeStep();
  void Deliver();
  // It goes for good: the others hear now that it left them.
  void Forget(Collider& gone);

  bool Exist(const Collider& a, const Collider& b) const;
  std::vector<Contact> Of(Collider& collider);

 private:
  struct Pair {
    Collider* first = nullptr;  // of the two, the one whose object was made first
    Collider* second = nullptr;
    int pieces = 0;        // of the two shapes that touch, as the solver counts
    int overlapStep = -1;  // of the last step in which they were found to touch although the solver doesn't say so
    bool told = false;
    bool trigger = false;  // what they were told they touched as
    int firstLife = 0, secondLife = 0;
    int pointStep = -1;
    std::vector<ContactPoint> points;  // as the second one sees them
    std::vector<const b2Contact*> pointsFrom;
    Vector2 relativeVelocity;  // of the first one as the second sees it
  };
  enum class News { Exit, Enter, Stay };
  struct Message {
    uint32_t callback;
    Ref<Collider> first, second;
    Vector2 relativeVelocity;
    std::vector<ContactPoint> points;
  };

  bool ShouldCollide(b2Fixture* a, b2Fixture* b) override;
  void BeginContact(b2Contact* contact) override;
  void EndContact(b2Contact* contact) override;
  void PreSolve(b2Contact* contact, const b2Manifold* old) override;

  Pair& Find(Collider& a, Collider& b);
  void Drop(size_t index);
  void NoteTriggersBeside(b2Fixture& solid, b2Fixture& other);
  // Those of which neither is dynamic.
  void FindOverlaps();
  static bool Seeks(const Collider& collider);
  void FindOverlapsOf(Collider& collider);
  static bool MayMeet(const Collider& a, const Collider& b);
  static bool LetsPass(const Collider& one, const Collider& other);
  static void Measure(Pair& pair);
  void Note(Pair& pair, News news);
  static Contact View(const Message& message, Collider& own, Collider& other, float side);
  static void Tell(const Message& message);
  static void Tell(const Message& message, Collider& to, Collider& other, float side);

  std::vector<Pair> pairs;
  std::unordered_map<uint64_t, size_t> places;  // of the pairs, by both ids
  std::vector<Message> messages;
};
