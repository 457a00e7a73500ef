#pragma once

#include "engine/prelude.h"

class AStarPath;
class Template;

/// Small helpers that scripts know by these names. Features empty a node with `ClearTransFormChild`; for the rest they
/// have `Make`, `localStorage` and `TimeText`.
class Tools {
public:
    // Objects. None when there is no template; all have no rotation.
    static Ref<Node> CreateGameObject(std::string url, Ref<Node> parent, Vector3 position, Vector3 scale);
    static Ref<Node> CreateGameObjectByObject(Ref<Template> original, Ref<Node> parent, Vector3 position,
                                              Vector3 scale);
    /// At a place in the world.
    static Ref<Node> CreateGameObjectByObjectPosition(Ref<Template> original, Ref<Node> parent, Vector3 position,
                                                      Vector3 scale);
    /// The children go at the end of the frame and count until then.
    static void ClearTransFormChild(Ref<Node> parent);
    static void ChangeMaskLayer(Ref<Node> root, int layer);
    static void EnabelBoxCollider(Ref<Node> root);
    static void DisEnabelBoxCollider(Ref<Node> root);
    static void ScaleParticleSystem(Ref<Node> root, float scale);

    // Files of this device. `PackageCopyTool::GetPersistentPathForIO` tells the folder for what must last.
    /// The text and a line break in place of what the file held.
    static void CreateFile(std::string folder, std::string name, std::string text);
    static void DeleteFile(std::string folder, std::string name);
    /// The lines; none for a missing file.
    static Ref<List<std::string>> LoadFile(std::string folder, std::string name);
    static void CreateByteFile(std::string folder, std::string name, std::string bytes, int length);
    /// The lines of a text inside the app, cut at "\n" only; an empty reference when there is no such text.
    static Ref<List<std::string>> LoadData(std::string path);

    // Times in seconds, in the server's time zone.
    static std::string SecondsToString(int seconds);
    static int GetHour(int seconds);
    /// A countdown: 5:07, 01:02:05 or 1天1:01:01.
    static std::string GetTimeString(int seconds);

    /// A free cell near the place that was hit, away from the target.
    static Vector3 GetCanMovePoint(Ref<AStarPath> grid, Vector3 hit, Vector3 own, Vector3 target);
};
