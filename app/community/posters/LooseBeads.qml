import QtQuick

// A few faint beads that have rolled to the edges of something.
Item {
    id: ground

    // How large they are.
    required property real unit

    Repeater {
        // Place in shares of the ground, size and colour.
        model: [
            [0.03, 0.16, 15, "#F3A6C0"], [0.965, 0.13, 11, "#8FB7E8"], [0.975, 0.3, 17, "#F6C65B"],
            [0.022, 0.39, 10, "#8CCB87"], [0.978, 0.52, 10, "#F3A6C0"], [0.028, 0.6, 17, "#8FB7E8"],
            [0.5, 0.012, 12, "#F6C65B"], [0.972, 0.71, 13, "#B9A2EE"], [0.02, 0.79, 11, "#F6A55C"]
        ]
        Rectangle {
            required property var modelData

            x: modelData[0] * ground.width - width / 2
            y: modelData[1] * ground.height - height / 2
            width: modelData[2] * ground.unit
            height: width
            radius: width / 2
            color: "transparent"
            border { width: 0.3 * width; color: modelData[3] }
            opacity: 0.3
        }
    }
}
