/*
 * Recomputes in each frame the four corners of the camera's view at upperDistance. GetCorners
 * reads the camera unchecked, so OnStart must run or a camera be set before it.
 */
#include "client/legacy/CameraView.h"

#include <cmath>
#include <numbers>

void CameraView::OnStart() {
    if (theCamera) return;
    theCamera = New<ViewCamera>();
    theCamera->aspect = Screen::ActiveWidth() / Screen::ActiveHeight();
}

void CameraView::OnFrame() { GetCorners(upperDistance); }

/// The margin lies along the axes of the world, wherever the camera looks.
void CameraView::GetCorners(float distance) {
    constexpr float margin = 50;
    // The field of view is the full vertical angle in degrees: 60 at distance 180 gives a half
    // height of about 104.
    float halfHeight = std::tan(theCamera->fieldOfView / 2 * std::numbers::pi_v<float> / 180) * distance;
    float halfWidth = theCamera->aspect * halfHeight;
    Vector3 middle = theCamera->position + theCamera->forward * distance;
    corners->Clear();
    for (float y : {1.0f, -1.0f})
        for (float x : {-1.0f, 1.0f})
            corners->Add(middle + theCamera->right * (x * halfWidth) + theCamera->up * (y * halfHeight) +
                         Vector3(x * margin, 0, y * margin));
}
