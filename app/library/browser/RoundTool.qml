import QtQuick
import Tessellane.Components

// A round button for how the library is shown. With a count it says that something is set.
Pressable {
    id: tool

    property int count: 0
    // The one that most people come for.
    property bool isMain: false
    readonly property bool isSet: count > 0

    pressedScale: 0.9
    focusRadius: 22
    hoverEnabled: true

    contentItem: Surface {
        implicitWidth: 40
        implicitHeight: 40
        radius: 20
        color: tool.isMain ? AppColors.accent : tool.isSet ? AppColors.accentSoft : AppColors.cardBackground
        borderWidth: tool.isMain ? 0 : 1
        borderColor: tool.isSet || tool.hovered ? AppColors.accent : AppColors.border

        Icon {
            anchors.centerIn: parent
            name: tool.icon.name
            size: 19
            color: tool.isMain ? AppColors.textOnAccent : tool.isSet ? AppColors.accent : AppColors.textPrimary
        }
        Surface {
            anchors { right: parent.right; top: parent.top; margins: -3 }
            visible: tool.isSet
            width: 17
            height: 17
            radius: 8.5
            color: AppColors.accent

            Label {
                anchors.centerIn: parent
                text: tool.count
                size: 10
                font.weight: 800
                color: AppColors.textOnAccent
            }
        }
    }

    Hint { text: tool.text; shown: tool.hovered || tool.visualFocus }
}
