import QtQuick
import Tessellane.Components
import Tessellane.Account

// A title that the user owns. Pressed, it is worn or taken off.
PressableCard {
    id: row

    required property var title
    property bool worn: false
    property bool expired: false
    property string lastDay
    property bool changing: false
    // The key of the text that tells why it could not be changed.
    property string failure

    focusRadius: 19
    enabled: !expired && !changing
    hoverEnabled: true
    text: title.titleName
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: worn
    Accessible.description: [title.titleDesc, ...marks.words, remark.text].filter(Boolean).join("\n")

    RarityTone { id: rarity; rarity: row.title.rarity }

    contentItem: Card {
        implicitHeight: Math.max(medal.height, texts.height) + 28
        color: row.worn ? AppColors.accentSoft : AppColors.cardBackground
        borderColor: row.worn || row.hovered ? AppColors.accent : AppColors.border

        Surface {
            id: medal
            x: 14
            anchors.verticalCenter: parent.verticalCenter
            width: 44
            height: 44
            radius: 22
            color: Qt.alpha(rarity.color, 0.14)

            Icon {
                anchors.centerIn: parent
                name: "military_tech"
                size: 26
                color: row.expired ? AppColors.textSecondary : rarity.inkColor
            }
        }
        Column {
            id: texts
            anchors {
                left: medal.right; leftMargin: 14
                right: mark.left; rightMargin: 12
                verticalCenter: parent.verticalCenter
            }
            spacing: 4

            Label {
                width: parent.width
                text: row.text
                size: 15
                font.weight: row.worn ? 800 : 500
                color: row.expired ? AppColors.textSecondary : AppColors.textPrimary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Flow {
                id: marks

                readonly property var words: [
                    row.worn ? Texts.translate("titleCurrentlyWorn") : "",
                    row.lastDay ? Texts.translate("titleExpiresAt", {date: row.lastDay}) : ""
                ]

                width: parent.width
                visible: words.some(Boolean)
                spacing: 6

                Badge { visible: text !== ""; text: marks.words[0] }
                Badge { visible: text !== ""; text: marks.words[1]; tone: AppColors.warning }
            }
            Label {
                width: parent.width
                visible: text !== ""
                text: row.title.titleDesc ?? ""
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                id: remark
                width: parent.width
                visible: text !== ""
                text: row.expired ? Texts.translate("apiTitleExpired") : row.failure ? Texts.translate(row.failure) : ""
                size: 12
                color: row.expired ? AppColors.textSecondary : AppColors.danger
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: mark
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            visible: !row.changing
            name: row.expired ? "lock" : row.worn ? "check_circle" : "radio_button_unchecked"
            size: 22
            color: row.worn && !row.expired ? AppColors.accent : AppColors.textSecondary
        }
        Loader {
            anchors.centerIn: mark
            active: row.changing
            sourceComponent: ProgressRing { size: 20 }
        }
    }
}
