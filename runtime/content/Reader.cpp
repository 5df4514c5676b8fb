#include "runtime/content/Reader.h"

#include <fstream>

#include "runtime/animation/AnimationClip.h"
#include "runtime/canvas/controls/BoundCall.h"
#include "runtime/object/Layers.h"

using Json = nlohmann::ordered_json;

namespace {
// What an object's entry may hold besides its components' own fields.
const std::vector<std::string> objectMembers = {"name", "extends", "without", "tag", "layer", "active", "position", "rotation",
                                                "scale", "rect", "components", "children"};
bool IsOneOf(std::string_view name, std::initializer_list<std::string_view> list) {
  return std::find(list.begin(), list.end(), name) != list.end();
}

void* Start(Object& object) { return dynamic_cast<void*>(&object); }
}  // namespace

void ContentReader::Fail(const std::string& place, const std::string& what, const std::string& nearest) const {
  throw ContentError(file + ": " + (place.empty() ? "" : place + ": ") + what + (nearest.empty() ? "" : "; did you mean '" + nearest + "'?"));
}

std::string ContentReader::TextOf(const Json& json, const std::string& place) const {
  if (!json.is_string()) Fail(place, "expected a text");
  return json.get<std::string>();
}
bool ContentReader::TruthOf(const Json& json, const std::string& place) const {
  if (!json.is_boolean()) Fail(place, "expected true or false");
  return json.get<bool>();
}
const Json& ContentReader::ListOf(const Json& json, const std::string& place) const {
  if (!json.is_array()) Fail(place, "expected a list in brackets");
  return json;
}

Json ContentReader::Parse(const std::filesystem::path& file) {
  std::ifstream stream(file);
  if (!stream) throw ContentError(file.filename().string() + ": can't be opened");
  try {
    return Json::parse(stream, nullptr, true, true);
  } catch (const nlohmann::json::exception& exception) {
    throw ContentError(std::filesystem::relative(file, Content::Folder()).generic_string() + ": " + exception.what());
  }
}

SceneObject* ContentReader::ReadTemplate(const Json& json) {
  SceneObject* top = ReadObject(json, "");
  Resolve({top});
  return top;
}

std::vector<SceneObject*> ContentReader::ReadScene(const Json& json) {
  std::vector<SceneObject*> tops;
  for (auto& [member, value] : json.items()) {
    if (member != "objects") Fail(member, "unknown member", "objects");
    for (const Json& entry : ListOf(value, member)) tops.push_back(ReadObject(entry, ""));
  }
  Resolve(tops);
  return tops;
}

Asset* ContentReader::ReadRecord(const Json& json) {
  if (!json.contains("type")) Fail("", "a record names its 'type'");
  std::string name = TextOf(json["type"], "type");
  const Type* type = Type::Find(name);
  if (!type || !type->make || !type->Is(Asset::StaticType()))
    Fail("type", "no record type '" + name + "'", Type::NearestName(name, &Asset::StaticType()));
  std::unique_ptr<Asset> record(static_cast<Asset*>(type->make()));
  if (json.contains("extends")) {
    Object& base = FindAsset(*type, TextOf(json["extends"], "extends"), "extends");
    for (const Field& field : type->Fields(*record)) field.type->Copy(field.In(Start(*record)), field.In(Start(base)));
  }
  ReadFields(*record, json, "", {"type", "extends"});
  Resolve({});
  return record.release();
}

SceneObject* ContentReader::ReadObject(const Json& json, const std::string& outer) {
  if (!json.is_object()) Fail(outer, "expected an object in braces");
  std::string name = json.contains("name") ? TextOf(json["name"], outer + (outer.empty() ? "name" : ".name")) : "";
  std::string place = outer.empty() || name.empty() ? outer + name : outer + "/" + name;
  SceneObject* object = nullptr;
  if (json.contains("extends")) {
    Object& base = FindAsset(SceneObject::StaticType(), TextOf(json["extends"], place + ".extends"), place);
    object = &SceneObject::CopyAsTemplate(static_cast<SceneObject&>(base));
  } else {
    const Type* transform = json.contains("rect") ? Type::Find("RectTransform") : &Transform::StaticType();
    object = new SceneObject("", *transform);
  }
  ApplyTo(*object, json, place);
  return object;
}

void ContentReader::ApplyTo(SceneObject& object, const Json& json, const std::string& place) {
  for (auto& [member, value] : json.items())
    if (std::find(objectMembers.begin(), objectMembers.end(), member) == objectMembers.end())
      Fail(place, "unknown member '" + member + "'", Nearest(member, objectMembers));

  if (json.contains("name")) object.name = TextOf(json["name"], place + ".name");
  if (json.contains("tag")) object.tag = TextOf(json["tag"], place + ".tag");
  if (json.contains("active")) object.activeSelf = TruthOf(json["active"], place + ".active");
  if (json.contains("layer")) object.layer = LayerOf(json["layer"], place + ".layer");
  ReadPose(object, json, place);
  LeaveOut(object, json, place);
  ReadComponents(object, json, place);
  ReadChildren(object, json, place);
}

void ContentReader::ReadPose(SceneObject& object, const Json& json, const std::string& place) {
  const FieldType& triple = FieldTypeOf<Vector3>();
  if (json.contains("position")) {
    Vector3 position = object.transform.LocalPosition();
    ReadValue(triple, &position, json["position"], place + ".position");
    object.transform.SetLocalPosition(position);
  }
  if (json.contains("rotation")) {
    Vector3 angles = object.transform.LocalAngles();
    if (json["rotation"].is_number()) angles.z = json["rotation"].get<float>();
    else ReadValue(triple, &angles, json["rotation"], place + ".rotation");
    object.transform.SetLocalAngles(angles);
  }
  if (json.contains("scale")) {
    Vector3 scale = object.transform.LocalScale();
    if (json["scale"].is_number()) scale = Vector3{1, 1, 1} * json["scale"].get<float>();
    else ReadValue(triple, &scale, json["scale"], place + ".scale");
    object.transform.SetLocalScale(scale);
  }
  if (json.contains("rect")) {
    owner = &object;
    ReadFields(object.transform, json["rect"], place + ".rect", {});
  }
}

void ContentReader::LeaveOut(SceneObject& object, const Json& json, const std::string& place) {
  if (!json.contains("without")) return;
  for (const Json& entry : ListOf(json["without"], place + ".without")) {
    std::string name = TextOf(entry, place + ".without");
    if (Ref<Transform> child = object.transform.Find(name)) {
      delete &child->object;
      continue;
    }
    auto found = std::find_if(object.components.begin() + 1, object.components.end(),
                              [&](Component* component) { return component->GetType().name == name; });
    if (found == object.components.end()) Fail(place, "there is no '" + name + "' to leave out");
    Component* gone = *found;
    object.components.erase(found);
    delete gone;
  }
}

void ContentReader::ReadComponents(SceneObject& object, const Json& json, const std::string& place) {
  if (!json.contains("components")) return;
  // An entry means the inherited component of its type, each entry the next one; after the last it adds one.
  std::vector<Component*> inherited(object.components.begin() + 1, object.components.end());
  for (const Json& entry : ListOf(json["components"], place + ".components")) {
    if (!entry.is_object() || !entry.contains("type")) Fail(place + ".components", "each is written in braces and names its 'type'");
    std::string name = TextOf(entry["type"], place + ".components.type");
    const Type* type = Type::Find(name);
    if (!type || !type->make || !type->Is(Component::StaticType()))
      Fail(place, "no component '" + name + "'", Type::NearestName(name, &Component::StaticType()));
    auto known = std::find_if(inherited.begin(), inherited.end(), [&](Component* component) { return component && &component->GetType() == type; });
    Component* component = nullptr;
    if (known == inherited.end()) component = &object.Attach(*type);
    else std::swap(component, *known);
    if (entry.contains("enabled")) component->enabled = TruthOf(entry["enabled"], place + "." + name + ".enabled");
    owner = &object;
    ReadFields(*component, entry, place + "." + name, {"type", "enabled"});
  }
}

void ContentReader::ReadChildren(SceneObject& object, const Json& json, const std::string& place) {
  if (!json.contains("children")) return;
  std::vector<Ref<Transform>> inherited = object.transform.Children();
  for (const Json& entry : ListOf(json["children"], place + ".children")) {
    std::string name = entry.is_object() && entry.contains("name") ? TextOf(entry["name"], place + ".children.name") : "";
    auto known = std::find_if(inherited.begin(), inherited.end(), [&](const Ref<Transform>& child) { return child && child->Name() == name; });
    if (known != inherited.end() && !entry.contains("extends")) {
      ApplyTo((*known)->object, entry, place + "/" + name);
      *known = nullptr;
      continue;
    }
    SceneObject* child = ReadObject(entry, place);
    child->transform.parent = &object.transform;
    object.transform.children.push_back(&child->transform);
  }
}

void ContentReader::ReadFields(Object& target, const Json& json, const std::string& place, std::initializer_list<std::string_view> skip) {
  ReadRecordFields(target.GetType().Fields(target), Start(target), json, place, skip);
}

void ContentReader::ReadRecordFields(const std::vector<Field>& fields, void* record, const Json& json, const std::string& place,
                                     std::initializer_list<std::string_view> skip) {
  if (!json.is_object()) Fail(place, "expected fields in braces");
  for (auto& [member, value] : json.items()) {
    if (IsOneOf(member, skip)) continue;
    // From the end: a derived class may name a field of its base again.
    auto field = std::find_if(fields.rbegin(), fields.rend(), [&, &name = member](const Field& each) { return each.name == name; });
    if (field == fields.rend()) {
      std::vector<std::string> names;
      for (const Field& each : fields) names.push_back(each.name);
      Fail(place, "no field '" + member + "'", Nearest(member, names));
    }
    ReadValue(*field->type, field->In(record), value, place + "." + member);
  }
}

void ContentReader::ReadValue(const FieldType& type, void* value, const Json& json, const std::string& place) {
  using Kind = FieldType::Kind;
  switch (type.kind) {
    case Kind::Truth:
      return type.set(value, TruthOf(json, place));
    case Kind::Whole:
      if (!json.is_number_integer()) Fail(place, "expected a whole number");
      return type.set(value, json.get<double>());
    case Kind::Decimal:
      if (!json.is_number()) Fail(place, "expected a number");
      return type.set(value, json.get<double>());
    case Kind::Text:
      *static_cast<std::string*>(value) = TextOf(json, place);
      return;
    case Kind::Enumeration: {
      const EnumNames& names = type.names();
      if (json.is_number_integer()) return type.set(value, json.get<double>());
      std::string name = json.is_string() ? json.get<std::string>() : json.dump();
      std::optional<int> number = names.Value(name);
      if (!number) {
        std::vector<std::string> all;
        for (const EnumNames::Entry& entry : names.entries) all.push_back(entry.name);
        Fail(place, "no " + names.type + " '" + name + "'", Nearest(name, all));
      }
      return type.set(value, *number);
    }
    case Kind::Numbers: {
      auto* numbers = static_cast<float*>(value);
      size_t count = type.size / sizeof(float);
      if (json.is_string() && count == 4) {  // a colour: "#rrggbb" or "#rrggbbaa"
        std::string text = json.get<std::string>();
        bool isColor = text.starts_with('#') && (text.size() == 7 || text.size() == 9) && text.find_first_not_of("0123456789abcdefABCDEF", 1) == std::string::npos;
        if (!isColor) Fail(place, "a colour reads '#rrggbb' or '#rrggbbaa'");
        numbers[3] = 1;
        for (size_t i = 0; i * 2 + 1 < text.size(); i++) numbers[i] = static_cast<float>(std::stoi(text.substr(i * 2 + 1, 2), nullptr, 16)) / 255;
        return;
      }
      if (!json.is_array() || json.size() > count || json.size() < std::min<size_t>(count, 2)) Fail(place, "expected " + std::to_string(count) + " numbers in brackets");
      for (size_t i = 0; i < json.size(); i++) {
        if (!json[i].is_number()) Fail(place, "expected numbers");
        numbers[i] = json[i].get<float>();
      }
      return;
    }
    case Kind::List: {
      type.resize(value, ListOf(json, place).size());
      for (size_t i = 0; i < json.size(); i++) ReadValue(type.element(), type.at(value, i), json[i], place + "[" + std::to_string(i) + "]");
      return;
    }
    case Kind::Record:
      if (type.fields == &detail::FieldsOfRecord<LayerMask> && json.is_array()) {
        int bits = 0;
        for (const Json& name : json) bits |= static_cast<int>(1u << LayerOf(name, place));
        static_cast<LayerMask*>(value)->bits = bits;
        return;
      }
      if (json.is_array()) ReadRecordList(type.fields(), value, json, place);
      else ReadRecordFields(type.fields(), value, json, place, {});
      if (type.fields == &detail::FieldsOfRecord<BoundCall>) CheckOperation(static_cast<BoundCall*>(value)->operation, place + ".operation");
      if (type.fields == &detail::FieldsOfRecord<AnimationClip::Event>) CheckOperation(static_cast<AnimationClip::Event*>(value)->call, place + ".call");
      return;
    case Kind::Reference:
      return ReadReference(type, *static_cast<RefData*>(value), json, place);
  }
}

// Who is to answer is known only in play. A name that nobody answers to is wrong in any case.
void ContentReader::CheckOperation(const std::string& name, const std::string& place) const {
  static const std::vector<std::string> all = [] {
    std::vector<std::string> names;
    for (const Type* type : Type::AllBelow(Component::StaticType()))
      for (const Operation& operation : type->Operations()) names.push_back(operation.name);
    return names;
  }();
  if (!name.empty() && std::find(all.begin(), all.end(), name) == all.end()) Fail(place, "no operation '" + name + "'", Nearest(name, all));
}

int ContentReader::LayerOf(const Json& json, const std::string& place) const {
  std::string name = TextOf(json, place);
  int layer = Layers::Number(name);
  if (layer < 0) Fail(place, "no layer '" + name + "'", Nearest(name, Layers::Names()));
  return layer;
}

// A fault in it is told with the place that led there.
Object& ContentReader::FindAsset(const Type& type, const std::string& path, const std::string& place) const {
  Object* found = nullptr;
  try {
    found = Content::Find(type, path);
  } catch (const std::exception& exception) {
    Fail(place, exception.what());
  }
  if (!found) Fail(place, "there is no " + (&type == &SceneObject::StaticType() ? "template" : type.name) + " '" + path + "'", Content::NearestPath(type, path));
  return *found;
}

// A short record may give its fields in their order, without names: the key of a curve as [0.5, 2]. One that holds nothing but a list
// is written as that list: a curve as its keys.
void ContentReader::ReadRecordList(const std::vector<Field>& fields, void* record, const Json& json, const std::string& place) {
  if (fields.size() == 1 && fields[0].type->kind == FieldType::Kind::List) return ReadValue(*fields[0].type, fields[0].In(record), json, place);
  if (json.size() > fields.size()) Fail(place, "expected " + std::to_string(fields.size()) + " values at most");
  for (size_t i = 0; i < json.size(); i++) ReadValue(*fields[i].type, fields[i].In(record), json[i], place + "." + fields[i].name);
}

void ContentReader::ReadReference(const FieldType& type, RefData& reference, const Json& json, const std::string& place) {
  reference = {};
  if (json.is_null()) return;
  if (!json.is_string()) Fail(place, "expected a path, '#' and the name of an object in this file, or null");
  const Type* target = Type::Find(type.target());
  if (!target) Fail(place, type.target() + " is no class that content can refer to");
  std::string path = json.get<std::string>();
  if (path.starts_with('#')) {
    size_t colon = path.find_last_of(':');
    bool isCounted = colon != std::string::npos && colon + 2 == path.size() && std::isdigit(static_cast<unsigned char>(path.back()));
    int which = isCounted ? path.back() - '0' : 1;
    pending.push_back({&reference, target, path.substr(1, isCounted ? colon - 1 : std::string::npos), which, place, owner});
    return;
  }
  Object* found = &FindAsset(*target, path, place);
  // A template of which a component is wanted.
  if (auto* object = dynamic_cast<SceneObject*>(found); object && !target->cast(found)) {
    for (Component* component : object->Components())
      if (target->cast(component)) found = component;
  }
  void* pointer = target->cast(found);
  if (!pointer) Fail(place, "'" + path + "' is no " + target->name);
  reference = {pointer, found->Slot(), found->Id()};
}

namespace {
SceneObject* FindByPath(SceneObject& top, const std::string& path) {
  if (top.Name() == path) return &top;
  if (path.starts_with(top.Name() + "/"))
    if (Ref<Transform> found = top.transform.Find(path.substr(top.Name().size() + 1))) return &found->object;
  if (Ref<Transform> found = top.transform.Find(path)) return &found->object;
  for (const Ref<Transform>& child : top.transform.Children())
    if (SceneObject* found = FindByPath(child->object, path)) return found;
  return nullptr;
}
}  // namespace

// "#" is the object itself, "#Trail" the nearest of that name: below the object, else below its parent, and so on, so that each of two guns
// in a file finds its own barrel. "#Arm/Hand" is a path. Of several components that would do, the first is meant; "#Trail:2" and "#:2" mean
// the second.
void ContentReader::Resolve(const std::vector<SceneObject*>& tops) {
  for (const Pending& each : pending) {
    SceneObject* object = each.path.empty() ? each.owner : nullptr;
    for (Transform* at = each.owner ? &each.owner->transform : nullptr; !object && at; at = at->parent) object = FindByPath(at->object, each.path);
    for (size_t i = 0; !object && i < tops.size(); i++) object = FindByPath(*tops[i], each.path);
    if (!object) {
      std::vector<std::string> names;
      for (SceneObject* top : tops)
        for (const Ref<Transform>& below : top->GetAllBelow<Transform>(Inactive::Include)) names.push_back(below->Name());
      Fail(each.place, "no object '" + each.path + "' in this file", Nearest(each.path, names));
    }
    Object* found = each.target->cast(object) ? object : nullptr;
    int left = each.which;
    for (Component* component : object->Components())
      if (!found && each.target->cast(component) && --left == 0) found = component;
    if (!found) Fail(each.place, "'" + object->Name() + "' has no " + (each.which > 1 ? "such number of " : "") + each.target->name);
    *each.reference = {each.target->cast(found), found->Slot(), found->Id()};
  }
  pending.clear();
}
