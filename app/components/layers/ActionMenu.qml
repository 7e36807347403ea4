import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// What can be done with something: a menu at the button that is its parent, and in a narrow window a sheet at the lower
// edge, which the user can drag down to close it.
PopupMenu {
    id: menu

    // Tells, below the title, more of what the actions concern.
    property string subtitle
    // Stands before the title.
    property Component emblem

    isSheet: Metrics.width < 600
    radius: isSheet ? 22 : 12
    barrierColor: isSheet ? dimmingColor : "transparent"
    margins: isSheet ? 0 : 8
    padding: isSheet ? 12 : 8
    topPadding: isSheet ? 28 : 8
    header: title === "" ? null : heading

    readonly property Component heading: RowLayout {
        spacing: 12

        Loader { Layout.leftMargin: 12; visible: status === Loader.Ready; sourceComponent: menu.emblem }
        ColumnLayout {
            Layout.margins: 12
            Layout.topMargin: 6
            spacing: 2

            Label {
                Layout.fillWidth: true
                text: menu.title
                size: menu.isSheet ? 17 : 14
                font.weight: 800
                color: menu.scheme.textPrimary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                visible: text !== ""
                text: menu.subtitle
                size: 12
                color: menu.scheme.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }

    enter: Transition {
        NumberAnimation { property: "opacity"; from: menu.isSheet ? 1 : 0; to: 1; duration: menu.fadeTime }
        NumberAnimation {
            target: menu
            property: "drop"
            from: menu.isSheet ? menu.height : 0
            to: 0
            duration: Motion.calm
            easing: Motion.easeOutCubic
        }
    }
    exit: Transition {
        NumberAnimation { property: "opacity"; to: menu.isSheet ? 1 : 0; duration: menu.fadeTime }
        NumberAnimation {
            target: menu
            property: "drop"
            to: menu.isSheet ? menu.height : 0
            duration: menu.isSheet ? Motion.calm : 0
            easing: Motion.easeOutCubic
        }
    }

    background: Surface {
        topLeftRadius: menu.radius
        topRightRadius: menu.radius
        bottomLeftRadius: menu.isSheet ? 0 : menu.radius
        bottomRightRadius: menu.isSheet ? 0 : menu.radius
        color: menu.scheme.cardBackground
        borderWidth: menu.isSheet ? 0 : 1
        borderColor: menu.scheme.border
        shadows: Shadow { color: menu.scheme.cardShadow; y: 4; blur: 16 }
        transform: Translate { y: menu.drop }

        SheetHandle {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 10
            visible: menu.isSheet
            scheme: menu.scheme
        }
        DragHandler {
            enabled: menu.isSheet
            target: null
            xAxis.enabled: false
            onActiveTranslationChanged: if (active) menu.drop = Math.max(0, activeTranslation.y)
            onActiveChanged: {
                if (!active && menu.drop > menu.height / 4)
                    menu.close()
                else if (!active)
                    menu.drop = 0
            }
        }
    }
}
