#include "runtime/content/Reader.h"

#include <fstream>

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

void ContentReader::Fail(const std::string& place, const std::string& what) const {
  throw ContentError(file + ": " + (place.empty() ? "" : place + ": ") + what);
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
    if (member != "objects") Fail(member, "unknown member; did you mean 'objects'?");
    for (const Json& entry : value) tops.push_back(ReadObject(entry, ""));
  }
  Resolve(tops);
  return tops;
}

Asset* ContentReader::ReadRecord(const Json& json) {
  if (!json.contains("type")) Fail("", "a record names its 'type'");
  std::string name = json["type"].get<std::string>();
  const Type* type = Type::Find(name);
  if (!type || !type->make || !type->Is(Asset::StaticType()))
    Fail("type", "no record type '" + name + "'; did you mean '" + Type::NearestName(name, &Asset::StaticType()) + "'?");
  std::unique_ptr<Asset> record(static_cast<Asset*>(type->make()));
  if (json.contains("extends")) {
    Object* base = Content::Find(*type, json["extends"].get<std::string>());
    if (!base) Fail("extends", "there is no '" + json["extends"].get<std::string>() + "'");
    for (const Field& field : type->Fields(*record)) {
      const void* from = field.In(const_cast<const void*>(Start(*base)));
      if (field.type->copy) field.type->copy(field.In(Start(*record)), from);
      else std::memcpy(field.In(Start(*record)), from, field.type->size);
    }
  }
  ReadFields(*record, json, "", {"type", "extends"});
  Resolve({});
  return record.release();
}

SceneObject* ContentReader::ReadObject(const Json& json, const std::string& outer) {
  if (!json.is_object()) Fail(outer, "expected an object in braces");
  std::string name = json.value("name", "");
  std::string place = outer.empty() ? name : outer + "/" + name;
  SceneObject* object = nullptr;
  if (json.contains("extends")) {
    std::string path = json["extends"].get<std::string>();
    Object* base = Content::Find(SceneObject::StaticType(), path);
    if (!base) Fail(place, "there is no template '" + path + "'");
    object = &SceneObject::CopyAsTemplate(static_cast<SceneObject&>(*base));
  } else {
    const Type* transform = json.contains("rect") ? Type::Find("RectTransform") : &Transform::StaticType();
    object = new SceneObject("", nullptr, *transform);
  }
  ApplyTo(*object, json, place);
  return object;
}

void ContentReader::ApplyTo(SceneObject& object, const Json& json, const std::string& place) {
  for (auto& [member, value] : json.items())
    if (std::find(objectMembers.begin(), objectMembers.end(), member) == objectMembers.end())
      Fail(place, "unknown member '" + member + "'; did you mean '" + Nearest(member, objectMembers) + "'?");

  if (json.contains("name")) object.name = json["name"].get<std::string>();
  if (json.contains("tag")) object.tag = json["tag"].get<std::string>();
  if (json.contains("active")) object.activeSelf = json["active"].get<bool>();
  if (json.contains("layer")) {
    std::string layer = json["layer"].get<std::string>();
    object.layer = Layers::Number(layer);
    if (object.layer < 0) Fail(place, "no layer '" + layer + "'; did you mean '" + Nearest(layer, Layers::Names()) + "'?");
  }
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
  for (const Json& entry : json["without"]) {
    std::string name = entry.get<std::string>();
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
  for (const Json& entry : json["components"]) {
    std::string name = entry.value("type", "");
    const Type* type = Type::Find(name);
    if (!type || !type->make || !type->Is(Component::StaticType()))
      Fail(place, "no component '" + name + "'; did you mean '" + Type::NearestName(name, &Component::StaticType()) + "'?");
    auto known = std::find_if(inherited.begin(), inherited.end(), [&](Component* component) { return component && &component->GetType() == type; });
    Component* component = nullptr;
    if (known == inherited.end()) component = &object.Attach(*type);
    else std::swap(component, *known);
    if (entry.contains("enabled")) component->enabled = entry["enabled"].get<bool>();
    owner = &object;
    ReadFields(*component, entry, place + "." + name, {"type", "enabled"});
  }
}

void ContentReader::ReadChildren(SceneObject& object, const Json& json, const std::string& place) {
  if (!json.contains("children")) return;
  std::vector<Ref<Transform>> inherited = object.transform.Children();
  for (const Json& entry : json["children"]) {
    std::string name = entry.value("name", "");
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
      std::string nearest = Nearest(member, names);
      Fail(place, "no field '" + member + "'" + (nearest.empty() ? "" : "; did you mean '" + nearest + "'?"));
    }
    ReadValue(*field->type, field->In(record), value, place + "." + member);
  }
}

void ContentReader::ReadValue(const FieldType& type, void* value, const Json& json, const std::string& place) {
  using Kind = FieldType::Kind;
  switch (type.kind) {
    case Kind::Truth:
      if (!json.is_boolean()) Fail(place, "expected true or false");
      return type.set(value, json.get<bool>());
    case Kind::Whole:
      if (!json.is_number_integer()) Fail(place, "expected a whole number");
      return type.set(value, json.get<double>());
    case Kind::Decimal:
      if (!json.is_number()) Fail(place, "expected a number");
      return type.set(value, json.get<double>());
    case Kind::Text:
      if (!json.is_string()) Fail(place, "expected a text");
      *static_cast<std::string*>(value) = json.get<std::string>();
      return;
    case Kind::Enumeration: {
      const EnumNames& names = type.names();
      if (json.is_number_integer()) return type.set(value, json.get<double>());
      std::string name = json.is_string() ? json.get<std::string>() : json.dump();
      std::optional<int> number = names.Value(name);
      if (!number) {
        std::vector<std::string> all;
        for (const EnumNames::Entry& entry : names.entries) all.push_back(entry.name);
        Fail(place, "no " + names.type + " '" + name + "'; did you mean '" + Nearest(name, all) + "'?");
      }
      return type.set(value, *number);
    }
    case Kind::Numbers: {
      auto* numbers = static_cast<float*>(value);
      size_t count = type.size / sizeof(float);
      if (json.is_string() && count == 4) {  // a colour: "#rrggbb" or "#rrggbbaa"
        std::string text = json.get<std::string>();
        if (text.size() != 7 && text.size() != 9) Fail(place, "a colour reads '#rrggbb' or '#rrggbbaa'");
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
      if (!json.is_array()) Fail(place, "expected a list in brackets");
      type.resize(value, json.size());
      for (size_t i = 0; i < json.size(); i++) ReadValue(type.element(), type.at(value, i), json[i], place + "[" + std::to_string(i) + "]");
      return;
    }
    case Kind::Record:
      if (type.fields == &detail::FieldsOfRecord<LayerMask> && json.is_array()) {
        int bits = 0;
        for (const Json& name : json) {
          int layer = Layers::Number(name.get<std::string>());
          if (layer < 0) Fail(place, "no layer " + name.dump() + "; did you mean '" + Nearest(name.get<std::string>(), Layers::Names()) + "'?");
          bits |= static_cast<int>(1u << layer);
        }
        static_cast<LayerMask*>(value)->bits = bits;
        return;
      }
      if (json.is_array()) return ReadRecordList(type.fields(), value, json, place);
      return ReadRecordFields(type.fields(), value, json, place, {});
    case Kind::Reference:
      return ReadReference(type, *static_cast<RefData*>(value), json, place);
  }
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
    pending.push_back({&reference, target, path.substr(1), place, owner});
    return;
  }
  Object* found = Content::Find(*target, path);
  if (!found) Fail(place, "there is no " + target->name + " '" + path + "'");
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

// "#" is the object itself, "#Trail" the first of that name in the file, "#Arm/Hand" a path.
void ContentReader::Resolve(const std::vector<SceneObject*>& tops) {
  for (const Pending& each : pending) {
    SceneObject* object = each.path.empty() ? each.owner : nullptr;
    for (size_t i = 0; !object && i < tops.size(); i++) object = FindByPath(*tops[i], each.path);
    if (!object) Fail(each.place, "no object '" + each.path + "' in this file");
    Object* found = each.target->cast(object) ? object : nullptr;
    for (Component* component : object->Components())
      if (!found && each.target->cast(component)) found = component;
    if (!found) Fail(each.place, "'" + object->Name() + "' has no " + each.target->name);
    *each.reference = {each.target->cast(found), found->Slot(), found->Id()};
  }
  pending.clear();
}
