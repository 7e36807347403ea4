import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The work that this one was made from.
PressableCard {
    id: card

    required property var source
    readonly property bool isThere: source?.available ?? false
    readonly property color inkColor: isThere ? AppColors.accent : AppColors.textSecondary

    text: {
        if (!isThere)
            return Texts.translate("artworkSourceUnavailable")
        const title = source.title?.trim()
        const nickname = source.nickname?.trim()
        return (title ? Texts.translate("artworkBasedOn", {title}) : Texts.translate("artworkBasedOnUntitled"))
            + (nickname ? " · " + nickname : "")
    }
    enabled: isThere
    focusRadius: 12
    onClicked: Router.push("artworkDetail", {artworkId: source.id})

    contentItem: Surface {
        implicitHeight: 44
        radius: 12
        color: AppColors.panelBackground

        RowLayout {
            anchors { fill: parent; leftMargin: 12; rightMargin: 8 }
            spacing: 8

            Icon { name: "account_tree"; size: 18; color: card.inkColor }
            Label {
                Layout.fillWidth: true
                text: card.text
                size: 13
                font.weight: 600
                color: card.inkColor
                elide: Text.ElideRight
            }
            Icon { visible: card.isThere; name: "chevron_right"; size: 20; color: card.inkColor }
        }
    }
}
