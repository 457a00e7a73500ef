#pragma once

/// The files that pictures come from: ".png" and ".jpg"; ".atlas", which is an atlas's index with its picture
/// behind it; and ".font", an atlas whose sprites are letters.
class PictureFiles {
public:
    /// Makes them known to `Resources`; called once at the start of the program.
    static void Start();
};
