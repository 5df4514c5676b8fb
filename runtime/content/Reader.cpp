/*
 * Builds scenes, templates and records from JSON. ReadObject makes a new object or copies the one
 * it extends, and ApplyTo puts the entry's changes on it, going on to the children in the same
 * way. References to objects of the same file wait in pending until Resolve fills them, because
 * they may name something that stands further down. A reader keeps the file's name, the owner of
 * the fields being read and the pending references, and a fault ends the reading with a throw that
 * names file and place.
 */
#include "runtime/content/Reader.h"

#include <fstream>

using Json = nlohmann::ordered_json;

namespace {
// What an object's entry may hold besides its components' own fields.
const std::vector<std::string> objectMembers = {"name",     "extends",  "without", "tag",  "layer",      "active",
                                                "position", "rotation", "scale",   "rect", "components", "children"};

// Tells the file and the place itself, and then who needed that file.
struct FaultInFile : ContentError {
  using ContentError::ContentError;
};
}  // namespace

// Ends in a throw in every case, so the code behind a call may count on what was tested before it.
void ContentReader::Fail(const std::string& place, const std::string& what, const std::string& nearest) const {
  throw FaultInFile(file + ": " + (place.empty() ? "" : place + ": ") + what +
                    (nearest.empty() ? "" : "; did you mean '" + nearest + "'?"));
}

Object& ContentReader::FindAsset(const Type& type, const std::string& path, const std::string& place) const {
  Object* found = nullptr;
  try {
    found = Content::Find(type, path);
  } catch (const FaultInFile& fault) {
    // A fault that already names its file only gets a line more: with C broken, needed by B,
    // needed by A, the text tells C's fault, then B, then A. CheckAll relies on that first line.
    // This handler must stand before the general one, which would take these faults too.
    throw FaultInFile(std::string(fault.what()) + "\n  needed by " + file + (place.empty() ? "" : ": " + place));
  } catch (const std::exception& exception) {
    Fail(place, exception.what());
  }
  if (!found)
    Fail(place, "there is no " + (&type == &SceneObject::StaticType() ? "template" : type.name) + " '" + path + "'",
         Content::NearestPath(type, path));
  return *found;
}

Json ContentReader::Parse(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary | std::ios::ate);
  if (!stream) throw ContentError(file.filename().string() + ": can't be opened");
  std::string text(static_cast<size_t>(stream.tellg()), 0);  // whole: the library takes a stream letter by letter
  stream.seekg(0).read(text.data(), std::ssize(text));
  try {
    // The last two arguments ask for exceptions and let comments stand in the files.
    return Json::parse(text, nullptr, true, true);
  } catch (const nlohmann::json::exception& exception) {
    throw FaultInFile(std::filesystem::relative(file, Content::Folder()).generic_string() + ": " + exception.what());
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
    for (const Json& entry : ListOf(value, member)) {
      if (!entry.contains("allOf")) {
        tops.push_back(ReadObject(entry, ""));
        continue;
      }
      // Each path gives one object as if {"extends": path} were written, so with "Tools" holding A
      // and B two are added, in the order of PathsBelow.
      for (const std::string& path : Content::PathsBelow(SceneObject::StaticType(), TextOf(entry["allOf"], "allOf")))
        tops.push_back(ReadObject({{"extends", path}}, ""));
    }
  }
  // Only now do all top objects exist, and one may refer to another.
  Resolve(tops);
  return tops;
}

Asset* ContentReader::ReadRecord(const Json& json) {
  if (!json.contains("type")) Fail("", "a record names its 'type'");
  std::string name = TextOf(json["type"], "type");
  const Type* type = Type::Find(name);
  if (!type || !type->make || !type->Is(Asset::StaticType()))
    Fail("type", "no record type '" + name + "', or its class has no FIELDS",
         Type::NearestName(name, &Asset::StaticType()));
  // Owned here until release, so that a Fail on the way deletes it.
  std::unique_ptr<Asset> record(static_cast<Asset*>(type->make()));
  if (json.contains("extends")) {
    Object& base = FindAsset(*type, TextOf(json["extends"], "extends"), "extends");
    // FindAsset looks by kind, and several record classes may share one, so the class has to be
    // tested before its fields are copied.
    if (!base.GetType().Is(*type)) Fail("extends", "'" + TextOf(json["extends"], "extends") + "' is no " + name);
    // Copied before ReadFields, so that what this file writes wins over the base.
    type->CopyFields(base, *record);
  }
  ReadFields(*record, json, "", {"type", "extends"});
  Resolve({});
  return record.release();
}

SceneObject* ContentReader::ReadObject(const Json& json, const std::string& outer) {
  if (!json.is_object()) Fail(outer, "expected an object in braces");
  std::string name = json.contains("name") ? TextOf(json["name"], outer + (outer.empty() ? "name" : ".name")) : "";
  // "Gun" and "Barrel" give "Gun/Barrel"; when either is empty, no slash is added.
  std::string place = outer.empty() || name.empty() ? outer + name : outer + "/" + name;
  SceneObject* object = nullptr;
  if (json.contains("extends")) {
    Object& base = FindAsset(SceneObject::StaticType(), TextOf(json["extends"], place + ".extends"), place);
    // A copy, since the base is shared by all who load it and must stay unchanged.
    object = &SceneObject::CopyAsTemplate(static_cast<SceneObject&>(base));
  } else {
    // "rect" chooses the class only for a new object; a copy has the transform of its base.
    const Type* transform = json.contains("rect") ? Type::Find("RectTransform") : &Transform::StaticType();
    object = new SceneObject("", *transform);
  }
  ApplyTo(*object, json, place);
  return object;
}

void ContentReader::ApplyTo(SceneObject& object, const Json& json, const std::string& place) {
  // Tested before anything is set, so a misspelt member stops the reading instead of being passed
  // over.
  for (auto& [member, value] : json.items())
    if (std::find(objectMembers.begin(), objectMembers.end(), member) == objectMembers.end())
      Fail(place, "unknown member '" + member + "'", Nearest(member, objectMembers));

  if (json.contains("name")) object.name = TextOf(json["name"], place + ".name");
  if (json.contains("tag")) object.tag = TextOf(json["tag"], place + ".tag");
  if (json.contains("active")) object.activeSelf = TruthOf(json["active"], place + ".active");
  if (json.contains("layer")) object.layer = LayerOf(json["layer"], place + ".layer");
  ReadPose(object, json, place);
  // Before the components and children, so that "without" can only mean inherited ones, and the
  // same entry can add another of the same name.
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
    // A single number turns about z and keeps the other two: 90 over (10, 20, 30) gives (10, 20,
    // 90). A single scale, below, replaces all three.
    Vector3 angles = object.transform.LocalAngles();
    if (json["rotation"].is_number())
      angles.z = json["rotation"].get<float>();
    else
      ReadValue(triple, &angles, json["rotation"], place + ".rotation");
    object.transform.SetLocalAngles(angles);
  }
  if (json.contains("scale")) {
    Vector3 scale = object.transform.LocalScale();
    if (json["scale"].is_number())
      scale = Vector3{1, 1, 1} * json["scale"].get<float>();
    else
      ReadValue(triple, &scale, json["scale"], place + ".scale");
    object.transform.SetLocalScale(scale);
  }
  if (json.contains("rect")) {
    // Set before ReadFields, since a "#" reference is searched for from the object that owns the
    // field.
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
    auto found = std::find_if(object.components.begin() + 1, object.components.end(), [&](Component* component) {
      return component->label == name || component->GetType().name == name;
    });
    if (found == object.components.end()) Fail(place, "there is no '" + name + "' to leave out");
    // The pointer is kept because erase makes the iterator invalid, and the list must let go
    // before the delete.
    Component* gone = *found;
    object.components.erase(found);
    delete gone;
  }
}

void ContentReader::ReadComponents(SceneObject& object, const Json& json, const std::string& place) {
  if (!json.contains("components")) return;
  // Taken before anything is attached, so a component added by one entry isn't mistaken for an
  // inherited one by the next.
  std::vector<Component*> inherited(object.components.begin() + 1, object.components.end());
  for (const Json& entry : ListOf(json["components"], place + ".components")) {
    bool isChange = entry.is_object() && entry.contains("changes");
    if (!isChange && !(entry.is_object() && entry.contains("type")))
      Fail(place + ".components", "each is written in braces and names its 'type', or which one it 'changes'");
    Component& component = isChange ? ChangedComponent(object, TextOf(entry["changes"], place + ".changes"), place)
                                    : TypedComponent(object, entry, inherited, place);
    std::string inner = place + "." + component.GetType().name;
    if (entry.contains("as")) {
      std::string label = TextOf(entry["as"], inner + ".as");
      for (Component* other : object.components)
        if (other->label == label)
          Fail(inner, "'" + label + "' is there already: write \"changes\": \"" + label + "\"");
      component.label = label;
    }
    if (entry.contains("enabled")) component.enabled = TruthOf(entry["enabled"], inner + ".enabled");
    owner = &object;
    // Beside "changes" a "type" is a field of that name, as some classes have one.
    ReadFields(component, entry, inner, {"as", "changes", "enabled", isChange ? "" : "type"});
  }
}

// By the name that it was given, else by its class.
Component& ContentReader::ChangedComponent(SceneObject& object, const std::string& name,
                                           const std::string& place) const {
  std::vector<std::string> names;
  for (Component* component : object.components) {
    // A component with a label answers to that alone, not to its class.
    names.push_back(component->label.empty() ? component->GetType().name : component->label);
    if (names.back() == name) return *component;
  }
  Fail(place, "there is no '" + name + "' to change", Nearest(name, names));
}

// One with a name is always new. Any other means the next inherited one of its class, if there is one. But an object
// often has several colliders and joints, so there the entry must say what it means.
Component& ContentReader::TypedComponent(SceneObject& object, const Json& entry, std::vector<Component*>& inherited,
                                         const std::string& place) const {
  std::string name = TextOf(entry["type"], place + ".components.type");
  const Type* type = Type::Find(name);
  if (!type || !type->make || !type->Is(Component::StaticType()))
    Fail(place, "no component '" + name + "', or its class has no FIELDS",
         Type::NearestName(name, &Component::StaticType()));
  // The class must be the very same, not one derived from it. Nulls are those that an earlier
  // entry has taken.
  auto known = std::find_if(inherited.begin(), inherited.end(),
                            [&](Component* component) { return component && &component->GetType() == type; });
  if (entry.contains("as") || known == inherited.end()) return object.Attach(*type);
  if (type->Is(Type::Named("Collider")) || type->Is(Type::Named("Joint")))
    Fail(place, "it inherits a " + name + ": write \"changes\": \"" +
                    ((*known)->label.empty() ? name : (*known)->label) +
                    "\" in place of the type, or add another with \"as\": \"ItsName\"");
  // Taking it out of the list means that with one inherited component and two entries of its
  // class, the first changes it and the second attaches a new one.
  return *std::exchange(*known, nullptr);
}

void ContentReader::ReadChildren(SceneObject& object, const Json& json, const std::string& place) {
  if (!json.contains("children")) return;
  std::vector<Ref<Transform>> inherited = object.transform.Children();
  for (const Json& entry : ListOf(json["children"], place + ".children")) {
    std::string name =
        entry.is_object() && entry.contains("name") ? TextOf(entry["name"], place + ".children.name") : "";
    auto known = std::find_if(inherited.begin(), inherited.end(),
                              [&](const Ref<Transform>& child) { return child && child->Name() == name; });
    // "extends" makes a new child even when an inherited one has the same name.
    if (known != inherited.end() && !entry.contains("extends")) {
      // The place in the list is then emptied, so a second entry of this name means the next such
      // child, or a new one.
      ApplyTo((*known)->object, entry, place + "/" + name);
      *known = nullptr;
      continue;
    }
    SceneObject* child = ReadObject(entry, place);
    // Both directions are set by hand: FindInFile climbs by parent, and the search downwards goes
    // by children.
    child->transform.parent = &object.transform;
    object.transform.children.push_back(&child->transform);
  }
}

namespace {
SceneObject* FindByPath(SceneObject& top, const std::string& path) {
  if (top.Name() == path) return &top;
  // The path may begin with this object's own name: at Arm, "Arm/Hand" looks for Hand.
  if (path.starts_with(top.Name() + "/"))
    if (Ref<Transform> found = top.transform.Find(path.substr(top.Name().size() + 1))) return &found->object;
  // Tried before going deeper, so that a direct hit below this object wins over one further down
  // in its first child.
  if (Ref<Transform> found = top.transform.Find(path)) return &found->object;
  for (const Ref<Transform>& child : top.transform.Children())
    if (SceneObject* found = FindByPath(child->object, path)) return found;
  return nullptr;
}
}  // namespace

// "#" is the object itself, "#Trail" the nearest of that name: below the object, else below its parent, and so on, so
// that each of two guns in a file finds its own barrel. "#Arm/Hand" is a path.
SceneObject& ContentReader::FindInFile(const Pending& wanted, const std::vector<SceneObject*>& tops) const {
  if (wanted.path.empty() && wanted.owner) return *wanted.owner;
  // Each step up searches that object's whole tree, and the climb ends at the top, whose parent is
  // null.
  for (Transform* at = wanted.owner ? &wanted.owner->transform : nullptr; at; at = at->parent)
    if (SceneObject* found = FindByPath(at->object, wanted.path)) return *found;
  for (SceneObject* top : tops)
    if (SceneObject* found = FindByPath(*top, wanted.path)) return *found;

  std::vector<std::string> names;
  for (SceneObject* top : tops)
    for (const Ref<Transform>& below : top->GetAllBelow<Transform>(Inactive::Include)) names.push_back(below->Name());
  Fail(wanted.place, "no object '" + wanted.path + "' in this file", Nearest(wanted.path, names));
}

// Of several components that would do, the first is meant; "#Trail:2" and "#:2" mean the second, "#:Blast" the one
// of that name.
void ContentReader::Resolve(const std::vector<SceneObject*>& tops) {
  // each.reference points right at the field, so nothing that was read may move in memory before
  // this loop.
  for (const Pending& each : pending) {
    SceneObject& object = FindInFile(each, tops);
    Object* found = each.target->cast(&object) ? &object : nullptr;
    int number = 0;
    // Only components that the wanted type fits are counted, those with a label as well. For
    // "#Trail:2" the first fitting one makes number 1 and is passed over, the second makes it 2
    // and is taken. When the object itself fits, no component is tried.
    for (Component* component : object.Components())
      if (!found && each.target->cast(component) &&
          (std::to_string(++number) == each.which || component->label == each.which))
        found = component;
    if (!found)
      Fail(each.place,
           "'" + object.Name() + "' has no " + each.target->name + (each.which == "1" ? "" : " '" + each.which + "'"));
    *each.reference = {each.target->cast(found), found->Slot(), found->Id()};
  }
  pending.clear();
}
