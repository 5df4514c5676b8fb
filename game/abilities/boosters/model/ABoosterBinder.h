#pragma once
#include "game/abilities/boosters/model/IBoosterImplementation.h"

namespace Logic::Boosters::Implementations::Model {

// Applies an effect to its target as soon as there is one, and again to each that is spawned later.
template <class T>
class ABoosterBinder : public IBoosterImplementation {
 public:
  using Target = T;
  using ReadyHandler = std::function<void(Target&)>;

  explicit ABoosterBinder(ReadyHandler ready = {}) : ready(std::move(ready)) {}

 protected:
  virtual void Ready(Target& target) = 0;

  void Offer(Ref<Target> target) {
    if (!target) return;
    Ready(*target);
    if (ready) ready(*target);
  }

 private:
  ReadyHandler ready;
};

// A binder whose effect is a list of pieces that a function makes. They serve the newest target only.
template <class Binder>
class LambdaBoosterImpl : public Binder {
 public:
  using Implementations = BoosterPieces;
  using CreateImplHandler = std::function<void(typename Binder::Target&, Implementations&)>;
  using DisposeImplHandler = std::function<void(Implementations&)>;

  explicit LambdaBoosterImpl(CreateImplHandler create, DisposeImplHandler dispose = {})
      : create(std::move(create)), dispose(std::move(dispose)) {}

  void Dispose() override {
    Binder::Dispose();
    EndImplementations();
  }

 protected:
  void Ready(typename Binder::Target& target) override {
    EndImplementations();
    if (create) create(target, boostersImpl);
    ActivateEach(boostersImpl);
  }

 private:
  void EndImplementations() {
    if (dispose) dispose(boostersImpl);
    boostersImpl.clear();
  }

  Implementations boostersImpl;
  CreateImplHandler create;
  DisposeImplHandler dispose;
};

}  // namespace Logic::Boosters::Implementations::Model
