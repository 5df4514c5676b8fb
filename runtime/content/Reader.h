#pragma once
#include <map>
#include <nlohmann/json.hpp>

#include "runtime/content/Content.h"

// Turns JSON into fields and trees of objects. Included only by .cpp files: the JSON library is slow to compile.
class ContentReader {
 public:
  explicit ContentReader(std::string file) : file(std::move(file)) {}

  // The text as JSON, comments allowed.
  static nlohmann::ordered_json Parse(const std::filesystem::path& file);

  SceneObject* ReadTemplate(const nlohmann::ordered_json& json);
  std::vector<SceneObject*> ReadScene(const nlohmann::ordered_json& json);
  Asset* ReadRecord(const nlohmann::ordered_json& json);
  static std::map<std::string, Asset*>& InnerRecords();  // those that stand within others, by their text

  // Each member of the JSON object into the field of that name; "skip" names members that the caller reads itself.
  void ReadFields(Object& target, const nlohmann::ordered_json& json, const std::string& place,
                  std::initializer_list<std::string_view> skip);

 private:
  // A reference to something in the same file: it is found when all of that is read.
  struct Pending {
    RefData* reference;
    const Type* target;
    std::string path;
    std::string which;  // of the components that would do: its name, or its number from 1
    std::string place;
    SceneObject* owner;
  };

  SceneObject* ReadObject(const nlohmann::ordered_json& json, const std::string& place);
  void ApplyTo(SceneObject& object, const nlohmann::ordered_json& json, const std::string& place);
  void ReadPose(SceneObject& object, const nlohmann::ordered_json& json, const std::string& place);
  void ReadComponents(SceneObject& object, const nlohmann::ordered_json& json, const std::string& place);
  Component& ChangedComponent(SceneObject& object, const std::string& name, const std::string& place) const;
  Component& TypedComponent(SceneObject& object, const nlohmann::ordered_json& entry,
                            std::vector<Component*>& inherited, const std::string& place) const;
  void ReadChildren(SceneObject& object, const nlohmann::ordered_json& json, const std::string& place);
  void LeaveOut(SceneObject& object, const nlohmann::ordered_json& json, const std::string& place);
  void ReadValue(const FieldType& type, void* value, const nlohmann::ordered_json& json, const std::string& place);
  void ReadName(const FieldType& type, void* value, const nlohmann::ordered_json& json, const std::string& place) const;
  void ReadMap(const FieldType& type, void* map, const nlohmann::ordered_json& json, const std::string& place);
  Asset& ReadInnerRecord(const Type& wanted, const nlohmann::ordered_json& json, const std::string& place) const;
  void ReadNumbers(float* numbers, size_t count, const nlohmann::ordered_json& json, const std::string& place) const;
  void ReadColor(float* numbers, const std::string& text, const std::string& place) const;
  void ReadRecordFields(const std::vector<Field>& fields, void* record, const nlohmann::ordered_json& json,
                        const std::string& place, std::initializer_list<std::string_view> skip);
  void ReadRecordList(const std::vector<Field>& fields, void* record, const nlohmann::ordered_json& json,
                      const std::string& place);
  void ReadReference(const FieldType& type, RefData& reference, const nlohmann::ordered_json& json,
                     const std::string& place);
  SceneObject& FindInFile(const Pending& wanted, const std::vector<SceneObject*>& tops) const;
  void Resolve(const std::vector<SceneObject*>& tops);

  // Each fails when the JSON is of another kind, or names something that is not there.
  std::string TextOf(const nlohmann::ordered_json& json, const std::string& place) const;
  bool TruthOf(const nlohmann::ordered_json& json, const std::string& place) const;
  const nlohmann::ordered_json& ListOf(const nlohmann::ordered_json& json, const std::string& place) const;
  int LayerOf(const nlohmann::ordered_json& json, const std::string& place) const;
  Object& FindAsset(const Type& type, const std::string& path, const std::string& place) const;
  [[noreturn]] void Fail(const std::string& place, const std::string& what, const std::string& nearest = "") const;

  std::string file;
  std::vector<Pending> pending;
  SceneObject* owner = nullptr;  // the object whose fields are being read
};
