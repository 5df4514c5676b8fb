/*
 * Turns box, circle and capsule colliders into one primitive apiece, added to the caller's Shapes
 * at Offset() with the collider's own measures.
 */
#include "runtime/physics/BoxCollider.h"
#include "runtime/physics/CapsuleCollider.h"
#include "runtime/physics/CircleCollider.h"
#include "runtime/physics/Shapes.h"

void BoxCollider::Build(Shapes& shapes) const { shapes.AddBox(Offset(), size); }
void CircleCollider::Build(Shapes& shapes) const { shapes.AddCircle(Offset(), radius); }
void CapsuleCollider::Build(Shapes& shapes) const { shapes.AddCapsule(Offset(), size, lying); }
