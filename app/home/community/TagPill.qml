import QtQuick
import Tessellane.Components
import Tessellane.Home

// One of the places that a feed shows, with a picture or a symbol before its name.
Pressable {
    id: pill

    property bool selected: false
    // The address of a small picture.
    property string picture
    // Leads to more places instead of one.
    property bool opensMenu: false
    readonly property color inkColor: selected ? "white" : AppColors.textPrimary

    verticalPadding: 5
    focusRadius: 26
    Accessible.role: opensMenu ? Accessible.ButtonMenu : Accessible.Button
    Accessible.checkable: !opensMenu
    Accessible.checked: selected

    contentItem: RaisedFace {
        implicitWidth: line.implicitWidth + 2 * (line.hasMark ? 12 : 18)
        implicitHeight: 42
        radius: 21
        pressed: pill.looksPressed

        Surface {
            anchors.fill: parent
            radius: parent.radius
            gradientColors: AppColors.mainGradient
            gradientEnd: Qt.point(1, 1)
            opacity: pill.selected ? 1 : 0
            Behavior on opacity { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }
        }
        Row {
            id: line

            readonly property bool hasMark: pill.picture !== "" || pill.icon.name !== ""

            anchors.centerIn: parent
            spacing: 6

            Image {
                anchors.verticalCenter: parent.verticalCenter
                visible: pill.picture !== ""
                width: 24
                height: 24
                source: pill.picture
                sourceSize: Qt.size(48, 48)
                fillMode: Image.PreserveAspectFit
                mipmap: true
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: pill.icon.name
                size: 18
                color: pill.inkColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: pill.text
                size: 14
                font.weight: 800
                color: pill.inkColor
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: pill.opensMenu
                name: "arrow_drop_down"
                size: 17
                color: pill.inkColor
            }
        }
    }
}
