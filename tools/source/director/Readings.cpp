/*
 * Reads and writes the values of scene objects by name, using the type descriptions that
 * components carry. A name is tried as a gauge first, then split at its dots into a component
 * field and steps into it. FieldValue follows those steps and turns what it reaches into JSON-like
 * text. Writing goes the other way: it builds a small JSON tree and hands it to the content
 * reader. Gauges can be read but not written.
 */
#include "tools/source/director/Readings.h"

#include <map>
#include <sstream>

#include "runtime/content/Reader.h"
#include "runtime/physics/Body.h"

namespace {
using Reading = std::optional<double>;

// Gives nothing without a body, rather than 0, so that "no speed" and "standing still" stay apart.
template <class Read>
Reading OfBody(const SceneObject& object, const Read& read) {
  Ref<Body> body = object.Get<Body>();
  return body ? Reading(read(*body)) : std::nullopt;
}

// Made on first use, so a gauge can be added while other files' statics are still being set up, in
// whatever order. The angle is brought to between -180 and 180: 350 reads as -10.
std::map<std::string, Readings::Gauge>& Gauges() {
  static std::map<std::string, Readings::Gauge> gauges = {
      {"x", [](const SceneObject& object) -> Reading { return object.transform.Position().x; }},
      {"y", [](const SceneObject& object) -> Reading { return object.transform.Position().y; }},
      {"angle", [](const SceneObject& object) -> Reading { return std::remainder(object.transform.Angle(), 360.0f); }},
      {"speed",
       [](const SceneObject& object) { return OfBody(object, [](Body& body) { return body.Velocity().Length(); }); }},
      {"speedX",
       [](const SceneObject& object) { return OfBody(object, [](Body& body) { return body.Velocity().x; }); }},
      {"speedY",
       [](const SceneObject& object) { return OfBody(object, [](Body& body) { return body.Velocity().y; }); }},
      {"spin", [](const SceneObject& object) { return OfBody(object, [](Body& body) { return body.Spin(); }); }}};
  return gauges;
}

// Rounds to 1/steps, so four decimals by default: 0.12345678 becomes "0.1235". Adding 0.0 turns a
// negative zero into a plain one; otherwise -0.00001 would read "-0" and differ from "0".
std::string NumberAsText(double number, double steps = 1e4) {
  char text[32];
  std::snprintf(text, sizeof text, "%.12g", std::round(number * steps) / steps + 0.0);
  return text;
}

// A type with the raw address of a value of that type. It owns nothing, so it holds only as long
// as the component and, for an element, its list stay as they are.
struct FieldValue {
  const FieldType* type;
  void* address;

  FieldValue Element(size_t index) const { return {&type->element(), type->at(address, index)}; }
  FieldValue Member(const Field& field) const { return {field.type, field.In(address)}; }
  FieldValue Below(const std::string& name) const;
  std::string AsText() const;
  std::string Contents() const;
};

// Goes one step down: by index into a list, by name into a record. In a list of three, 0 to 2 are
// found and 3 fails; other kinds can't be entered. The failure shows the whole value, so the
// writer sees what there is.
FieldValue FieldValue::Below(const std::string& name) const {
  if (Reading index = ToNumber(name); index && type->kind == FieldType::Kind::List)
    if (*index >= 0 && *index < static_cast<double>(type->count(address))) return Element(static_cast<size_t>(*index));
  if (type->kind == FieldType::Kind::Record)
    for (const Field& field : type->fields())
      if (field.name == name) return Member(field);
  throw Failure("there is no '" + name + "' in " + AsText());
}

std::string FieldValue::AsText() const {
  using Kind = FieldType::Kind;
  switch (type->kind) {
    case Kind::Truth: return type->get(address) != 0 ? "true" : "false";
    case Kind::Text: return InQuotes(*static_cast<std::string*>(address));
    // What it refers to is not followed, so objects that point at each other can't make this
    // endless.
    case Kind::Reference: return static_cast<RefData*>(address)->Lives() ? "set" : "null";
    case Kind::Optional: return type->count(address) > 0 ? Element(0).AsText() : "null";
    case Kind::Numbers:
    case Kind::Truths:
    case Kind::List: return "[" + Contents() + "]";
    case Kind::Map:
    case Kind::Record: return "{" + Contents() + "}";
    case Kind::Enumeration:
      // A value without a name falls through and is written as its number.
      for (const EnumNames::Entry& entry : type->names().entries)
        if (entry.value == type->get(address)) return entry.name;
      [[fallthrough]];
    default: return NumberAsText(type->get(address));
  }
}

// The inside of the brackets, with commas between the parts. For Numbers the count comes from the
// size: 12 bytes are three floats.
std::string FieldValue::Contents() const {
  std::string text;
  auto add = [&](const std::string& part) { text += (text.empty() ? "" : ",") + part; };
  if (type->kind == FieldType::Kind::Numbers)
    for (size_t i = 0; i < type->size / sizeof(float); i++) add(NumberAsText(static_cast<float*>(address)[i]));
  else if (type->kind == FieldType::Kind::List)
    for (size_t i = 0; i < type->count(address); i++) add(Element(i).AsText());
  else if (type->kind == FieldType::Kind::Truths)
    for (bool truth : *static_cast<std::vector<bool>*>(address)) add(truth ? "true" : "false");
  else if (type->kind == FieldType::Kind::Map)
    for (const auto& [key, value] : type->entries(address))
      add(type->KeyText(key) + ":" + FieldValue{&type->element(), value}.AsText());
  else
    for (const Field& field : type->fields()) add(field.name + ":" + Member(field).AsText());
  return text;
}

// A field of a component, and the steps from there.
struct FieldPath {
  Component* component;
  const Field* field;
  std::vector<std::string> steps;
};

// Takes the first component, in the object's order, that has the field. The names it passes are
// kept, so that the failure can offer the nearest.
FieldPath FindFieldPath(const SceneObject& object, const std::string& name) {
  std::vector<std::string> steps, names;
  std::istringstream stream(name);
  for (std::string step; std::getline(stream, step, '.');) steps.push_back(step);
  for (Component* component : object.Components()) {
    const Type& type = component->GetType();
    // With more than one step, the first may name the component. For "Body.mass" it is 1 on a
    // Body, and "mass" is the field; for "motor.speed" it stays 0 where no type is called motor,
    // and "speed" is left as a step. The added dots make "Body" match a type "Physics.Body" but
    // not "SoftBody".
    long first = steps.size() > 1 && ("." + type.name).ends_with("." + steps[0]) ? 1 : 0;
    for (const Field& field : type.Fields(*component)) {
      if (field.name == steps.at(static_cast<size_t>(first)))
        return {component, &field, {steps.begin() + first + 1, steps.end()}};
      names.push_back(field.name);
    }
  }
  // Gauges that give nothing for this object are not offered.
  for (const auto& [gauge, read] : Gauges())
    if (read(object)) names.push_back(gauge);
  throw Failure("'" + object.Name() + "' has no field '" + name + "'; the nearest is '" + Nearest(name, names) + "'");
}
}  // namespace

// The first of a name stays; a second one changes nothing and gives false.
bool Readings::AddGauge(const std::string& name, Gauge gauge) { return Gauges().emplace(name, gauge).second; }

// A gauge hides a field of the same name, unless it gives nothing here. Such a field can still be
// reached with its component before it, as that is no gauge's name.
std::string Readings::Read(const SceneObject& object, const std::string& name) {
  if (auto gauge = Gauges().find(name); gauge != Gauges().end())
    if (Reading number = gauge->second(object)) return NumberAsText(*number);
  FieldPath path = FindFieldPath(object, name);
  FieldValue value{path.field->type, path.field->In(*path.component)};
  for (const std::string& step : path.steps) {
    // The length is no field of a list, so it is answered before Below would refuse it.
    if (step == "count" && value.type->kind == FieldType::Kind::List)
      return std::to_string(value.type->count(value.address));
    value = value.Below(step);
  }
  return value.AsText();
}

// Nests the value under its steps: "motor.speed" with 5 becomes {"motor":{"speed":5}}. A quoted
// word stays text, so "5" in quotes is no number; an unquoted one is parsed as JSON if it can be,
// and is text otherwise.
void Readings::Write(SceneObject& object, const std::string& name, const Word& value) {
  using Json = nlohmann::ordered_json;
  FieldPath path = FindFieldPath(object, name);
  Json fields;
  Json* place = &fields[path.field->name];
  for (const std::string& step : path.steps) place = &(*place)[step];
  *place = value.quoted || !Json::accept(value.text) ? Json(value.text) : Json::parse(value.text);
  ContentReader(object.Name()).ReadFields(*path.component, fields, path.component->GetType().name, {});
  // Comes after the fields are in place, so the component can act on the new values.
  path.component->OnFieldsWritten();
}

std::string Readings::Pose(const SceneObject& object) {
  auto read = [&](const char* gauge) { return NumberAsText(Gauges().at(gauge)(object).value_or(0), 100); };
  std::string text = "(" + read("x") + " " + read("y");
  if (read("angle") != "0") text += ", " + read("angle") + "°";
  if (read("speed") != "0") text += ", speed " + read("speedX") + " " + read("speedY");
  return text + ")";
}

std::string Readings::All(const SceneObject& object) {
  std::string text;
  // Runs in alphabetical order, as the gauges lie in a map.
  for (const auto& [name, gauge] : Gauges())
    if (Reading number = gauge(object)) text += " " + name + " " + NumberAsText(*number);
  for (Component* component : object.Components()) {
    text += "\n  " + component->GetType().name + (component->Enabled() ? ":" : " (disabled):");
    for (const Field& field : component->GetType().Fields(*component))
      text += " " + field.name + " " + FieldValue{field.type, field.In(*component)}.AsText();
  }
  return text;
}
