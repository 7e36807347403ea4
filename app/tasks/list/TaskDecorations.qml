import QtQuick
import Tessellane.Tasks

// Faint small pictures near the edges of the page.
Item {
    id: view

    clip: true

    TaskDecoration { name: "flower"; x: -24; y: view.height - 150; width: 94; opacity: 0.18 }
    TaskDecoration { name: "heart_lavender"; x: view.width - 46; y: 0.36 * view.height; width: 38; opacity: 0.14 }
    TaskDecoration { name: "sparkle"; x: 8; y: 0.3 * view.height; width: 32; opacity: 0.12 }
    TaskDecoration { name: "rays"; x: view.width - 56; y: view.height - 190; width: 44; opacity: 0.14 }
}
