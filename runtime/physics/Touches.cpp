#include "runtime/physics/Touches.h"

#include "runtime/Log.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/PassedBy.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/colliders/Shapes.h"
#include "runtime/time/Time.h"

namespace {
constexpr uint32_t solidCallbacks = Component::ContactEnter | Component::ContactStay | Component::ContactExit;

uint64_t KeyOf(const Collider& a, const Collider& b) {
  auto [low, high] = std::minmax({a.Id(), b.Id()});
  return static_cast<uint64_t>(static_cast<uint32_t>(low)) << 32 | static_cast<uint32_t>(high);
}
bool IsBefore(const Collider& a, const Collider& b) {
  return std::pair(a.object.Id(), a.Id()) < std::pair(b.object.Id(), b.Id());
}

// As the second one sees them, when "first" is the carrier of the first shape.
void AddPoints(const b2WorldManifold& manifold, int count, const b2Body& first, const b2Body& second, float side,
               std::vector<ContactPoint>& points) {
  for (int i = 0; i < count; i++) {
    b2Vec2 speed = first.GetLinearVelocityFromWorldPoint(manifold.points[i]) -
                   second.GetLinearVelocityFromWorldPoint(manifold.points[i]);
    points.push_back(
        {FromSolver(manifold.points[i]), Vector2{manifold.normal.x, manifold.normal.y} * side, FromSolver(speed)});
  }
}

// One search for all pieces of a shape. What it gives holds until the next.
const std::vector<b2Fixture*>& PiecesNear(const std::vector<b2Fixture*>& pieces) {
  static struct : b2QueryCallback {
    bool ReportFixture(b2Fixture* fixture) override {
      found.push_back(fixture);
      return true;
    }
    std::vector<b2Fixture*> found;
  } search;
  b2AABB around = pieces.front()->GetAABB(0);
  for (const b2Fixture* piece : pieces) around.Combine(piece->GetAABB(0));
  search.found.clear();
  World::The().solver.QueryAABB(&search, around);
  return search.found;
}

bool OverlapsAny(const b2Fixture& one, const std::vector<b2Fixture*>& pieces) {
  return std::ranges::any_of(pieces, [&](const b2Fixture* piece) {
    return b2TestOverlap(piece->GetAABB(0), one.GetAABB(0)) &&
           b2TestOverlap(piece->GetShape(), 0, one.GetShape(), 0, piece->GetBody()->GetTransform(),
                         one.GetBody()->GetTransform());
  });
}

// The solver begins each step with the pushes of the last one. Between two faces of a rock, those on a wedged body can
// grow with every step until they are no numbers, which takes the places of all that touches the rock.
void ForgetBoundlessPushes(b2Manifold& manifold, const Collider& a, const Collider& b) {
  constexpr float most = 1e6f;  // a boss that falls from the sky pushes with some thousand
  for (int i = 0; i < manifold.pointCount; i++) {
    b2ManifoldPoint& point = manifold.points[i];
    if (std::fabs(point.normalImpulse) + std::fabs(point.tangentImpulse) < most) continue;
    point.normalImpulse = point.tangentImpulse = 0;
    Log::Error("'" + a.Name() + "' and '" + b.Name() + "' are wedged in one another");
  }
}

// What is there only to be searched for lies on a layer that meets none.
bool MeetsAny(int layer) {
  for (int other = 0; other < Layers::Count; other++)
    if (Layers::Meet(layer, other)) return true;
  return false;
}
}  // namespace

Touches& Touches::The() {
  static Touches* touches = new Touches();
  return *touches;
}

bool Touches::MayMeet(const Collider& a, const Collider& b) {
  if (!Layers::Meet(a.object.Layer(), b.object.Layer()) || LetsPass(a, b) || LetsPass(b, a)) return false;
  return std::none_of(a.ignored.begin(), a.ignored.end(),
                      [&](const Ref<Collider>& other) { return other.Get() == &b; });
}

bool Touches::LetsPass(const Collider& one, const Collider& other) {
  if (!one.body || one.trigger || other.trigger) return false;
  Ref<PassedBy> passed = one.body->Get<PassedBy>();
  return passed && passed->layers.Has(other.object.Layer());
}

// Asked only when two shapes come near each other for the first time. A sleeping body must then wake, or it would not
// notice a trigger.
bool Touches::ShouldCollide(b2Fixture* a, b2Fixture* b) {
  if (!MayMeet(ColliderOf(*a), ColliderOf(*b))) return false;
  a->GetBody()->SetAwake(true);
  b->GetBody()->SetAwake(true);
  return true;
}

Touches::Pair& Touches::Find(Collider& a, Collider& b) {
  auto [place, isNew] = places.try_emplace(KeyOf(a, b), pairs.size());
  if (isNew) {
    bool inOrder = IsBefore(a, b);
    Pair& pair = pairs.emplace_back();
    pair.first = inOrder ? &a : &b;
    pair.second = inOrder ? &b : &a;
    a.pairs++;
    b.pairs++;
  }
  return pairs[place->second];
}

void Touches::Drop(size_t index) {
  places.erase(KeyOf(*pairs[index].first, *pairs[index].second));
  pairs[index].first->pairs--;
  pairs[index].second->pairs--;
  if (index + 1 < pairs.size()) {
    pairs[index] = std::move(pairs.back());
    places[KeyOf(*pairs[index].first, *pairs[index].second)] = index;
  }
  pairs.pop_back();
}

void Touches::BeginContact(b2Contact* contact) {
  b2Fixture& a = *contact->GetFixtureA();
  b2Fixture& b = *contact->GetFixtureB();
  Find(ColliderOf(a), ColliderOf(b)).pieces++;
  if (a.IsSensor() || b.IsSensor()) return;
  NoteTriggersBeside(a, b);
  NoteTriggersBeside(b, a);
}

// The solver looks at triggers only where a body stands between two steps. A fast one that bounces off within a step is
// away by then, so whatever its triggers reach at the moment of the bounce counts as touched in this step.
void Touches::NoteTriggersBeside(b2Fixture& solid, b2Fixture& other) {
  b2Body& body = *solid.GetBody();
  if (!body.IsBullet()) return;
  for (b2Fixture* beside = body.GetFixtureList(); beside; beside = beside->GetNext()) {
    if (!beside->IsSensor() || !MayMeet(ColliderOf(*beside), ColliderOf(other))) continue;
    if (b2TestOverlap(beside->GetShape(), 0, other.GetShape(), 0, body.GetTransform(), other.GetBody()->GetTransform()))
      Find(ColliderOf(*beside), ColliderOf(other)).overlapStep = Time::steps + 1;  // this one counts when it is done
  }
}

void Touches::EndContact(b2Contact* contact) {
  Find(ColliderOf(*contact->GetFixtureA()), ColliderOf(*contact->GetFixtureB())).pieces--;
}

// Only here are the speeds still those from before the hit.
void Touches::PreSolve(b2Contact* contact, const b2Manifold*) {
  Collider& a = ColliderOf(*contact->GetFixtureA());
  Collider& b = ColliderOf(*contact->GetFixtureB());
  ForgetBoundlessPushes(*contact->GetManifold(), a, b);
  if (((a.heard | b.heard) & solidCallbacks) == 0) return;
  Pair& pair = Find(a, b);
  const b2Body& first = *pair.first->carrier;
  const b2Body& second = *pair.second->carrier;
  if (pair.pointStep != Time::steps) {
    pair.pointStep = Time::steps;
    pair.points.clear();
    pair.pointsFrom.clear();
    pair.relativeVelocity = FromSolver(first.GetLinearVelocity() - second.GetLinearVelocity());
  }
  // A fast body is looked at again within the step, after it has bounced off.
  if (std::find(pair.pointsFrom.begin(), pair.pointsFrom.end(), contact) != pair.pointsFrom.end()) return;
  pair.pointsFrom.push_back(contact);
  b2WorldManifold manifold;
  contact->GetWorldManifold(&manifold);
  AddPoints(manifold, contact->GetManifold()->pointCount, first, second, &a == pair.first ? 1 : -1, pair.points);
}

void Touches::BeforeStep() {
  for (Collider* collider : World::The().colliders) {
    collider->heard = 0;
    for (const Component* component : collider->object.Components()) collider->heard |= component->GetType().callbacks;
  }
}

// Of two that the solver leaves alone, one must be a trigger or want full contacts. Most limbs of a crew are neither.
bool Touches::Seeks(const Collider& collider) {
  if (collider.fixtures.empty() || collider.carrier->GetType() == b2_dynamicBody || !collider.carrier->IsEnabled())
    return false;
  return (collider.trigger || (collider.body && collider.body->fullContacts)) && MeetsAny(collider.object.Layer());
}

void Touches::FindOverlaps() {
  for (Collider* collider : World::The().colliders)
    if (Seeks(*collider)) FindOverlapsOf(*collider);
}

void Touches::FindOverlapsOf(Collider& collider) {
  const Collider* found = nullptr;  // one touching piece is enough, and those of a collider mostly come in a row
  for (b2Fixture* piece : PiecesNear(collider.fixtures)) {
    Collider& other = ColliderOf(*piece);
    if (&other == found || other.carrier == collider.carrier || other.carrier->GetType() == b2_dynamicBody) continue;
    if (collider.carrier->GetType() == b2_staticBody && other.carrier->GetType() == b2_staticBody) continue;
    if (other.Id() < collider.Id() && Seeks(other)) continue;  // it does the looking
    if (!MayMeet(collider, other) || !OverlapsAny(*piece, collider.fixtures)) continue;
    Find(collider, other).overlapStep = Time::steps;
    found = &other;
  }
}

// The solver's own measure is the better one, but it takes none where no body is dynamic.
void Touches::Measure(Pair& pair) {
  const b2Body& first = *pair.first->carrier;
  const b2Body& second = *pair.second->carrier;
  pair.relativeVelocity = FromSolver(first.GetLinearVelocity() - second.GetLinearVelocity());
  pair.points.clear();
  for (const b2Fixture* a : pair.first->fixtures)
    for (const b2Fixture* b : pair.second->fixtures) {
      b2WorldManifold manifold;
      int count = TouchPoints(*a->GetShape(), first.GetTransform(), *b->GetShape(), second.GetTransform(), manifold);
      AddPoints(manifold, count, first, second, 1, pair.points);
    }
}

void Touches::Note(Pair& pair, News news) {
  static constexpr uint32_t callbacks[] = {Component::TriggerExit, Component::TriggerEnter, Component::TriggerStay,
                                           Component::ContactExit, Component::ContactEnter, Component::ContactStay};
  uint32_t callback = callbacks[static_cast<int>(news) + (pair.trigger ? 0 : 3)];
  if (((pair.first->heard | pair.second->heard) & callback) == 0) return;
  bool solid = news != News::Exit && !pair.trigger;
  if (solid && pair.pieces == 0) Measure(pair);
  messages.push_back(
      {callback, pair.first, pair.second, pair.relativeVelocity, solid ? pair.points : std::vector<ContactPoint>()});
}

void Touches::Deliver() {
  World::The().Refresh();  // children that ride with what the solver moved
  FindOverlaps();
  messages.clear();
  for (size_t i = 0; i < pairs.size();) {
    Pair& pair = pairs[i];
    bool touches = pair.pieces > 0 || pair.overlapStep == Time::steps;
    bool trigger = pair.first->trigger || pair.second->trigger;
    bool same = pair.trigger == trigger && pair.firstLife == pair.first->life && pair.secondLife == pair.second->life;
    if (pair.told && !(touches && same)) {
      Note(pair, News::Exit);
      pair.told = false;
    }
    if (!touches) {
      Drop(i);
      continue;
    }
    if (pair.told) {
      Note(pair, News::Stay);
    } else {
      pair.told = true;
      pair.trigger = trigger;
      pair.firstLife = pair.first->life;
      pair.secondLife = pair.second->life;
      Note(pair, News::Enter);
    }
    i++;
  }
  // What two things hear of each other must not hang on the order in which the solver found them.
  std::stable_sort(messages.begin(), messages.end(), [](const Message& a, const Message& b) {
    return std::pair(a.first->object.Id(), a.second->object.Id()) <
           std::pair(b.first->object.Id(), b.second->object.Id());
  });
  std::vector<Message> now;
  now.swap(messages);
  for (const Message& message : now) Tell(message);
}

void Touches::Tell(const Message& message) {
  if (message.first && message.second) Tell(message, *message.first, *message.second, -1);
  if (message.first && message.second) Tell(message, *message.second, *message.first, 1);
}

Contact Touches::View(const Message& message, Collider& own, Collider& other, float side) {
  Contact contact{own, other, other.GetBody(), other.object, message.relativeVelocity * side, message.points};
  if (contact.body) contact.object = contact.body->object;
  for (ContactPoint& point : contact.points) {
    point.normal *= side;
    point.relativeVelocity *= side;
  }
  return contact;
}

void Touches::Tell(const Message& message, Collider& to, Collider& other, float side) {
  if ((to.heard & message.callback) == 0) return;
  Contact contact;
  if (message.callback & solidCallbacks) contact = View(message, to, other, side);
  // A handler may add components, and may put its own object to sleep.
  const std::vector<Component*>& components = to.object.Components();
  for (size_t i = 0; i < components.size() && to.object.IsActive(); i++) {
    Component& component = *components[i];
    if (!component.Answers(message.callback)) continue;
    try {
      switch (message.callback) {
        case Component::ContactEnter: component.OnContactEnter(contact); break;
        case Component::ContactStay: component.OnContactStay(contact); break;
        case Component::ContactExit: component.OnContactExit(contact); break;
        case Component::TriggerEnter: component.OnTriggerEnter(other); break;
        case Component::TriggerStay: component.OnTriggerStay(other); break;
        default: component.OnTriggerExit(other);
      }
    } catch (const std::exception& exception) {
      Log::Exception(exception, component.GetType().name + ", touched by '" + other.Name() + "'");
    }
  }
}

void Touches::Forget(Collider& gone) {
  std::vector<Message> farewells;
  messages.clear();
  for (size_t i = pairs.size(); i-- > 0 && gone.pairs > 0;) {
    if (pairs[i].first != &gone && pairs[i].second != &gone) continue;
    if (pairs[i].told) Note(pairs[i], News::Exit);
    Drop(i);
  }
  farewells.swap(messages);
  for (const Message& farewell : farewells) Tell(farewell);
}

bool Touches::Exist(const Collider& a, const Collider& b) const {
  auto place = places.find(KeyOf(a, b));
  return place != places.end() && pairs[place->second].told;
}

std::vector<Contact> Touches::Of(Collider& collider) {
  std::vector<Contact> contacts;
  for (Pair& pair : pairs) {
    if (!pair.told || !pair.first->carrier || !pair.second->carrier ||
        (pair.first != &collider && pair.second != &collider))
      continue;
    Measure(pair);
    Message now{0, pair.first, pair.second, pair.relativeVelocity, pair.points};
    bool isFirst = pair.first == &collider;
    contacts.push_back(View(now, collider, isFirst ? *pair.second : *pair.first, isFirst ? -1 : 1));
  }
  return contacts;
}
