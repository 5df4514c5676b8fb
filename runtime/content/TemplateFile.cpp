/*
 * Turns a live tree of objects into the JSON text that ContentReader reads back as a template,
 * without the component fields that are at their defaults. ObjectOf walks from the top through the
 * children and compares each component with a blank one that the reader makes for the purpose.
 * References pass through ReferenceOf, which writes a path, a whole record or a '#' path from the
 * top. Nothing is saved until the whole tree has been turned, so a reference that can't be written
 * throws before the file is touched.
 */
#include "runtime/content/TemplateFile.h"

#include <filesystem>

#include "runtime/content/Reader.h"
#include "runtime/object/Layers.h"
#include "runtime/storage/JsonValues.h"
#include "runtime/storage/SaveFile.h"

namespace {
// One writer serves one tree: '#' paths start at its top, which is told from other objects by its
// address and must outlive the writer.
class TemplateWriter {
 public:
  using Json = nlohmann::ordered_json;
  explicit TemplateWriter(SceneObject& top) : top(top) {}

  Json ObjectOf(SceneObject& object) {
    Json json = {{"name", object.Name()}};
    if (!object.Tag().empty()) json["tag"] = object.Tag();
    if (object.Layer() != 0) json["layer"] = Layers::Name(object.Layer());
    if (!object.ActiveSelf()) json["active"] = false;
    AddPose(json, object.transform);
    // The transform is passed over because AddPose has written it. A list comes into being with
    // its first push_back, so an object with nothing to list lacks the member.
    for (Component* component : object.Components())
      if (component != &object.transform) json["components"].push_back(ComponentOf(*component));
    for (const Ref<Transform>& child : object.transform.Children()) json["children"].push_back(ObjectOf(child->object));
    return json;
  }

 private:
  void AddPose(Json& json, Transform& transform) {
    auto add = [&](const char* name, Vector3 value, Vector3 usual) {
      if (value != usual) json[name] = ValueOf(FieldTypeOf<Vector3>(), &value);
    };
    add("position", transform.LocalPosition(), {});
    add("rotation", transform.LocalAngles(), {});
    add("scale", transform.LocalScale(), {1, 1, 1});
    // A transform of a derived class has more fields than the pose; they are written whole,
    // without a look at defaults.
    if (&transform.GetType() != &Transform::StaticType()) json["rect"] = FieldsOf(transform);
  }

  Json ComponentOf(Component& component) {
    Json json = {{"type", component.GetType().name}};
    // Asked for while json holds nothing but the type, since its text is the key in the cache. The
    // reference stays good because a std::map doesn't move its entries.
    const Json& usual = DefaultsOf(json);
    if (!component.Enabled()) json["enabled"] = false;
    Json fields = FieldsOf(component);
    for (auto& [name, value] : fields.items())
      if (value != usual[name]) json[name] = value;
    return json;
  }

  // A template runs no callbacks, so a component of one shows what its class begins with.
  const Json& DefaultsOf(const Json& bare) {
    static std::map<std::string, Json> known;
    auto [entry, isNew] = known.try_emplace(bare.dump());
    if (isNew) {
      Json blank = {{"rect", Json::object()}, {"components", Json::array({bare})}};
      entry->second = FieldsOf(*ContentReader("").ReadTemplate(blank)->Components().back());
    }
    return entry->second;
  }

  Json FieldsOf(Object& object) {
    Json json = Json::object();
    // When a derived class names a field of its base again, the later value stays, which is also
    // the field that the reader fills.
    for (const Field& field : object.GetType().Fields(object))
      json[field.name] = ValueOf(*field.type, field.In(object));
    return json;
  }

  Json ValueOf(const FieldType& type, const void* value) {
    return ToJsonValue(type, value, [this](const FieldType& each, const RefData& to) { return ReferenceOf(each, to); });
  }

  Json ReferenceOf(const FieldType& type, const RefData& reference) {
    Object* target = Object::Living(reference.slot, reference.id);
    if (!target) return nullptr;
    if (auto* asset = dynamic_cast<Asset*>(target))
      return asset->Path().empty() ? RecordOf(*asset) : Json(asset->Path());
    auto* component = dynamic_cast<Component*>(target);
    SceneObject& object = component ? component->object : static_cast<SceneObject&>(*target);
    // The top is excepted: even if it is a known template, a reference to it must lead into the
    // written tree and not to a file.
    if (std::string path = Content::PathOfTemplate(object); !path.empty() && &object != &top) return path;
    // Counted among the components that the field could hold: the second gives "#Hero/Arm:2". The
    // first goes without a number, which the reader takes as 1.
    int number = component ? NumberAmongItsKind(*component, *Type::Find(type.target())) : 1;
    return "#" + PathInTree(object) + (number > 1 ? ":" + std::to_string(number) : "");
  }

  Json RecordOf(Asset& record) {
    Json json = {{"type", record.GetType().name}};
    json.update(FieldsOf(record));
    return json;
  }

  static int NumberAmongItsKind(Component& component, const Type& kind) {
    const std::vector<Component*>& all = component.object.Components();
    return 1 + static_cast<int>(std::count_if(all.begin(), std::find(all.begin(), all.end(), &component),
                                              [&](Component* each) { return kind.cast(each); }));
  }

  std::string PathInTree(SceneObject& object) const {
    if (&object == &top) return top.Name();
    Ref<Transform> parent = object.transform.Parent();
    if (!parent)
      throw ContentError("'" + top.Name() + "' refers to something in '" + object.Name() + "', outside itself");
    // The reader has only names to go by, so the name must lead back to this very transform.
    if (parent->Find(object.Name()).Get() != &object.transform)
      throw ContentError("'" + object.Name() + "' in '" + parent->Name() +
                         "' needs a name of its own to be referred to");
    return PathInTree(parent->object) + "/" + object.Name();
  }

  SceneObject& top;
};

// What fits on a line stays on one.
std::string LaidOut(const nlohmann::ordered_json& json, const std::string& indent) {
  std::string text = json.dump();
  // The limit counts indent and value, not the member's name or comma: with an indent of 4, a list
  // of 106 characters still stays on its line.
  if (!json.is_structured() || indent.size() + text.size() <= 110) return text;
  text.clear();
  for (auto& [name, value] : json.items())
    text += (text.empty() ? "\n  " : ",\n  ") + indent + (json.is_object() ? nlohmann::json(name).dump() + ": " : "") +
            LaidOut(value, indent + "  ");
  return json.is_object() ? "{" + text + " }" : "[" + text + " ]";
}
}  // namespace

void WriteTemplateFile(SceneObject& top, const std::filesystem::path& file, const std::string& extends) {
  nlohmann::ordered_json json = {{"name", top.Name()}};
  if (!extends.empty()) json["extends"] = extends;
  // Members keep their order: update finds "name" already there and leaves it in front, followed
  // by "extends".
  json.update(TemplateWriter(top).ObjectOf(top));
  SaveFile::Write(file, LaidOut(json, "") + "\n");
}
