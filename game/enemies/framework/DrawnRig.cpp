#include "game/combat/part/WeaponPart.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Component.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "runtime/physics/joints/Joint.h"

// Builds a unit from its drawing, so that its template need not repeat it. Each part below that has no sprite gets the
// group of its own name, with that group's place and depth. An empty polygon gets its outline, a circle of radius 0 its
// size. A joint that names no other body is tied to the child "Hull". The origin of the drawing is this object.
class DrawnRig : public Component {
 public:
  std::string drawing;  // "Units/Cannon"
  std::string hullName = "Hull";
  FIELDS(DrawnRig, Component, drawing, hullName)

  // Before the joints below it note where they stand.
  void OnCreated() override;

 private:
  void Fit(WeaponPart& part) const;
  static void Shape(const WeaponPart& part);
  static void TieTo(Ref<Body> hull, const WeaponPart& part);
};

static bool NeedsOutline(const WeaponPart& part) {
  auto polygon = part.Get<PolygonCollider>();
  return polygon && polygon->PathCount() == 0;
}

void DrawnRig::OnCreated() {
  std::vector<Ref<WeaponPart>> parts = GetAllBelow<WeaponPart>(Inactive::Include);
  std::erase_if(parts,
                [](const auto& part) { return !part->GetSpriteRenderer() || part->GetSpriteRenderer()->sprite; });
  for (const Ref<WeaponPart>& part : parts) Fit(*part);
  for (const Ref<WeaponPart>& part : parts) Shape(*part);
  if (Ref<Transform> hull = transform.Find(hullName))
    for (const Ref<WeaponPart>& part : parts) TieTo(hull->Get<Body>(), *part);
}

void DrawnRig::TieTo(Ref<Body> hull, const WeaponPart& part) {
  for (const Ref<Joint>& joint : part.GetAll<Joint>())
    if (!joint->ConnectedBody() && part.GetRigidbody() != hull) joint->SetConnectedBody(hull);
}

void DrawnRig::Fit(WeaponPart& part) const {
  constexpr int rearmostOrder = -40;  // all stay behind the crew
  Ref<Sprite> sprite = Content::Load<Sprite>(drawing + "/" + part.Name());
  if (!sprite && !Content::Load<Sprite>(drawing))
    throw std::runtime_error("There is no drawing \"" + drawing + "\"; the nearest is of \"" +
                             Content::NearestPath(Sprite::StaticType(), drawing + "/" + part.Name()) + "\"");
  if (!sprite) throw std::runtime_error("The drawing \"" + drawing + "\" has no group \"" + part.Name() + "\"");

  Ref<SpriteRenderer> look = part.Get<SpriteRenderer>();
  look->sprite = sprite;
  if (look->order == 0) look->order = rearmostOrder + SpriteSheet(drawing).PlaceOf(part.Name());
  part.transform.SetPosition(transform.ToWorld(sprite->Place()));
  if (NeedsOutline(part)) {
    Workshop::Ahead ahead;  // traced beside the game, while the other parts are read
    sprite->Outline();
  }
}

void DrawnRig::Shape(const WeaponPart& part) {
  Ref<Sprite> sprite = part.GetSpriteRenderer()->sprite;
  if (NeedsOutline(part)) part.Get<PolygonCollider>()->SetPaths(sprite->Outline());
  if (auto circle = part.Get<CircleCollider>(); circle && circle->Radius() == 0)
    circle->SetRadius(sprite->Size().y / 2);
}
