#pragma once

#include "engine/assets/Template.h"

#include <string>

/// A scene that is being prepared while the old one goes on.
class SceneLoading : public Object {
public:
    SceneLoading(std::string name, Ref<Template> scene) : name_(std::move(name)), scene_(std::move(scene)) {}

    /// Up to 0.9 while it is held back, 1 when the scene is there.
    float Progress() const { return progress_; }
    bool Done() const { return progress_ >= 1; }
    /// From now on the scene may take over, at the end of a frame.
    void Allow();

private:
    friend class Scenes;
    std::string name_;
    Ref<Template> scene_;
    float progress_ = 0;
    bool allowed_ = false;
};

/// The scenes of the program are templates in "scenes/". One is there at a time; it goes with all its nodes,
/// their destruction hooks run, and then the next one is made.
class Scenes {
public:
    /// At the end of this frame. A scene that did not ship inside the app is given along.
    static void Load(const std::string& name, Ref<Template> scene = nullptr);
    /// Prepares the scene and holds it back until `Allow`.
    static Ref<SceneLoading> LoadLater(const std::string& name, Ref<Template> scene = nullptr);
    /// The scene that is there, or that was last asked for.
    static const std::string& Current();
    /// The node is taken out of its scene and outlives all scenes.
    static void Keep(const Ref<Node>& node);

    static void Start();
};
