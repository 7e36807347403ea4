import QtQuick
import Tessellane.Components
import Tessellane.Editor

// A colour with its code and count: {code, color, count, shortCount}.
SwatchButton {
    id: tile

    required property var modelData
    property bool isChosen: false
    // Below it stands what takes its place, the `target` of the colour, or a sign that something can.
    property bool canChange: false
    readonly property var target: isKept ? null : modelData.target
    readonly property bool isKept: modelData.isKept ?? false

    text: modelData.code
    focusRadius: 10
    Accessible.description: target ? `${modelData.count} → ${target.code}` : modelData.count ?? ""
    Accessible.checkable: !canChange
    Accessible.checked: isChosen

    contentItem: Item {
        Rectangle {
            id: swatch
            anchors.horizontalCenter: parent.horizontalCenter
            width: 34
            height: 34
            radius: 7
            color: tile.modelData.color
            border { width: tile.isChosen ? 3 : 1; color: tile.isChosen ? AppColors.accent : AppColors.border }
            opacity: tile.isKept ? 0.45 : 1
        }
        UsageBadge {
            anchors { right: swatch.right; bottom: swatch.bottom; margins: -5 }
            text: tile.modelData.shortCount ?? ""
        }
        Label {
            y: 40
            width: parent.width
            text: tile.text
            size: 10
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 55
            visible: tile.canChange
            spacing: 2

            Icon {
                name: tile.isKept ? "block" : tile.target ? "arrow_forward" : "add_circle_outline"
                size: tile.target ? 10 : 14
                height: 14
                color: tile.target ? AppColors.accent : AppColors.textSecondary
            }
            Swatch { visible: Boolean(tile.target); size: 14; color: tile.target?.color ?? "transparent" }
            Label {
                width: Math.min(implicitWidth, tile.availableWidth - 28)
                visible: Boolean(tile.target)
                text: tile.target?.code ?? ""
                size: 10
                font.weight: 700
                color: AppColors.accent
                elide: Text.ElideRight
            }
        }
    }

    Hint {
        text: tile.target ? `${tile.text} → ${tile.target.code}` : tile.text
        shown: tile.hovered || tile.visualFocus
    }
}
