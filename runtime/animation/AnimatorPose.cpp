/*
 * Blends animation curves into a list of values, then writes these to the scene. Mix samples its
 * clips through bindings, each an index into values and a curve, and lays the result over what
 * earlier Mix calls left in now. Write passes on what was changed since the last Write, and
 * returns to rest what was changed before that one but not since. So all Mix calls come first,
 * then one Write. Entries of values are never removed or moved to another index, because the
 * bindings count on them.
 */
#include "runtime/animation/AnimatorPose.h"

#include <algorithm>

#include "runtime/Log.h"

namespace {
// Shares outside 0 to 1 can't overshoot, and a full share returns the end itself, without
// rounding.
float Between(float from, float to, float share, bool isAngle) {
  if (share <= 0) return from;
  if (share >= 1) return to;
  return from + (isAngle ? DeltaAngle(from, to) : to - from) * share;
}

float PlaceIn(const AnimationClip& clip, double time) {
  // With a length of 4 seconds, time 2.25 is at second 1 in a loop, and at second 4, the end,
  // otherwise. In a loop -0.25 counts from the end: second 3.
  double share = clip.loops ? time - std::floor(time) : std::clamp(time, 0.0, 1.0);
  return static_cast<float>(share) * clip.length;
}
}  // namespace

void AnimatorPose::Mix(AnimationClip* from, double fromTime, AnimationClip* to, double toTime, float blend,
                       float weight) {
  mixed.clear();
  auto sample = [&](AnimationClip* clip, double time, float Value::*side) {
    if (!clip) return;
    float seconds = PlaceIn(*clip, time);
    // Bind may lengthen values, which moves its entries. It has done so before the loop takes the
    // first reference.
    for (const Binding& binding : Bind(*clip)) {
      Value& value = values[binding.value];
      // What only one of the two changes, the other leaves as it is.
      if (!value.mixing) {
        value.from = value.to = value.changed ? value.now : value.rest;
        value.mixing = true;
        mixed.push_back(binding.value);
      }
      value.*side = binding.curve->At(seconds);
    }
  };
  sample(from, fromTime, &Value::from);
  sample(to, toTime, &Value::to);
  for (size_t index : mixed) {
    Value& value = values[index];
    bool isAngle = value.kind == Kind::Angle;
    // From a rest of 0, sides 10 and 20 with blend 0.5 give 15, and weight 0.5 makes it 7.5. The
    // next Mix before Write starts from 7.5, not from rest.
    value.now =
        Between(value.changed ? value.now : value.rest, Between(value.from, value.to, blend, isAngle), weight, isAngle);
    value.mixing = false;
    value.changed = true;
  }
}

void AnimatorPose::Write() {
  std::vector<Ref<Component>> written;
  for (Value& value : values) {
    // The flags move on before anything is skipped, so that a value passed over here doesn't look
    // changed next time.
    bool changed = value.changed, wasChanged = value.wasChanged;
    value.changed = false;
    value.wasChanged = changed;
    if ((!changed && !wasChanged) || !value.object || (value.kind == Kind::Field && !value.component)) continue;
    float wanted = changed ? value.now : value.rest;
    // What already has the wanted value is not set again, and alone gives its component no reason
    // to be told.
    if (value.Read() == wanted) continue;
    value.Write(wanted);
    if (value.component && (written.empty() || written.back() != value.component)) written.push_back(value.component);
  }
  // Components are told after the whole loop, so they see all their new fields together. Each Ref
  // is tested again, as a component told earlier may have removed this one.
  for (const Ref<Component>& component : written)
    if (component) component->OnFieldsWritten();
}

// Makes each value look as if it had just lost its clip, which Write answers by returning it to
// rest. This includes values that LetGo had released.
void AnimatorPose::Rest() {
  for (Value& value : values) {
    value.changed = false;
    value.wasChanged = true;
  }
  Write();
}

// Without the mark, the next Write sees no reason to go back to rest. What was mixed but not yet
// written is still written.
void AnimatorPose::LetGo() {
  for (Value& value : values) value.wasChanged = false;
}

// Binds a clip once, at its first use, so a missing object is noted once too. The bindings point
// at curves inside the clip, whose tracks must stay where they are. The returned reference holds
// until another clip is added.
const std::vector<AnimatorPose::Binding>& AnimatorPose::Bind(AnimationClip& clip) {
  for (const BoundClip& bound : clips)
    if (bound.id == clip.Id()) return bound.bindings;

  std::vector<Binding> bindings;
  for (const AnimationClip::Track& track : clip.tracks) {
    Ref<Transform> found = track.object.empty() ? Ref(object.transform) : object.transform.Find(track.object);
    if (!found) {
      Log::Note(clip.Path() + ": '" + object.Name() + "' has no '" + track.object + "'");
      continue;
    }
    SceneObject& target = found->object;
    for (auto [curve, kind] : {std::pair(&track.x, Kind::X),
                               {&track.y, Kind::Y},
                               {&track.angle, Kind::Angle},
                               {&track.scaleX, Kind::ScaleX},
                               {&track.scaleY, Kind::ScaleY},
                               {&track.active, Kind::Active}})
      if (!curve->keys.empty()) Add(Value(kind, target), *curve, bindings);
    if (!track.field.empty()) BindField(track, target, bindings);
  }
  clips.push_back({clip.Id(), std::move(bindings)});
  return clips.back().bindings;
}

// "SpriteRenderer.color.a": the class, which may have dots in its name, the field, and a part of it.
void AnimatorPose::BindField(const AnimationClip::Track& track, SceneObject& target, std::vector<Binding>& bindings) {
  for (Component* component : target.Components()) {
    // The bases are tried as well, so a track may name a base class of the component.
    for (const Type* type = &component->GetType(); type; type = type->base) {
      if (!track.field.starts_with(type->name + ".")) continue;
      std::string name = track.field.substr(type->name.size() + 1);
      size_t dot = name.find('.');
      const Field* field = component->GetType().FindField(*component, name.substr(0, dot));
      if (!field) continue;
      const FieldType* number = field->type;
      size_t offset = field->offset;
      if (number->kind == FieldType::Kind::Numbers && dot != std::string::npos) {
        // For "color.a" the letter is at 7, and 7 % 4 = 3 makes it the fourth float, 12 bytes on.
        // The field must then have at least 16 bytes.
        size_t letter = std::string_view("xyzwrgba").find(name.substr(dot + 1));
        if (letter == std::string::npos || letter % 4 * sizeof(float) >= number->size) continue;
        offset += letter % 4 * sizeof(float);
        number = &FieldTypeOf<float>();
      }
      if (!number->set) continue;
      Value value(Kind::Field, target);
      value.component = component;
      value.type = number;
      value.offset = offset;
      return Add(value, track.values, bindings);
    }
  }
  Log::Error(track.field + ": '" + target.Name() + "' has no such number for an animation");
}

void AnimatorPose::Add(Value value, const Curve& curve, std::vector<Binding>& bindings) {
  auto known = std::find_if(values.begin(), values.end(), [&](const Value& other) { return value.IsSame(other); });
  // For a value not yet known this index is values.size(), just where push_back puts it below.
  bindings.push_back({static_cast<size_t>(known - values.begin()), &curve});
  if (known != values.end()) return;
  // Rest is read only when a value is first bound. Clips that share it later must not take an
  // animated state for its rest.
  value.rest = value.Read();
  values.push_back(value);
}

bool AnimatorPose::Value::IsSame(const Value& other) const {
  return kind == other.kind && object == other.object && component == other.component && offset == other.offset;
}

float AnimatorPose::Value::Read() const {
  const Transform& at = object->transform;
  switch (kind) {
    case Kind::X: return at.LocalPosition().x;
    case Kind::Y: return at.LocalPosition().y;
    case Kind::Angle: return at.LocalAngle();
    case Kind::ScaleX: return at.LocalScale().x;
    case Kind::ScaleY: return at.LocalScale().y;
    case Kind::Active: return object->ActiveSelf();
    case Kind::Field: return static_cast<float>(type->get(Place()));
  }
  return 0;
}

void AnimatorPose::Value::Write(float value) const {
  Transform& at = object->transform;
  Vector3 place = at.LocalPosition(), scale = at.LocalScale();
  switch (kind) {
    case Kind::X: return at.SetLocalPosition({value, place.y, place.z});
    case Kind::Y: return at.SetLocalPosition({place.x, value, place.z});
    case Kind::Angle: return at.SetLocalAngle(value);
    case Kind::ScaleX: return at.SetLocalScale({value, scale.y, scale.z});
    case Kind::ScaleY: return at.SetLocalScale({scale.x, value, scale.z});
    // Curves give any number between off and on: 0.4 switches off, 0.6 on.
    case Kind::Active: return object->SetActive(value > 0.5f);
    case Kind::Field: return type->set(Place(), value);
  }
}
