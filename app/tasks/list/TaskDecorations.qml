import QtQuick
import Tessellane.Components

// Faint small pictures near the edges of the page.
Item {
    id: view

    clip: true

    RotatedDecoration { sticker: "task_deco_flower"; x: -24; y: view.height - 150; size: 94; opacity: 0.18 }
    RotatedDecoration {
        sticker: "task_deco_heart_lavender"
        x: view.width - 46
        y: 0.36 * view.height
        size: 38
        opacity: 0.14
    }
    RotatedDecoration { sticker: "task_deco_sparkle"; x: 8; y: 0.3 * view.height; size: 32; opacity: 0.12 }
    RotatedDecoration { sticker: "task_deco_rays"; x: view.width - 56; y: view.height - 190; size: 44; opacity: 0.14 }
}
