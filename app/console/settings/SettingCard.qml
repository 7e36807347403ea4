import QtQuick
import Tessellane.Components
import Tessellane.Console

// A setting of the service, which can be changed here.
Card {
    id: card

    required property ServiceSettings settings
    // A ServiceSetting.
    required property var row
    property bool showsCategory: false
    readonly property var category: SettingLooks.categories[row.category]
    readonly property bool isChanged: settings.edited.includes(row.key)
    readonly property bool isWritten: ["text", "longText", "secret"].includes(row.control)

    implicitHeight: column.height + 28

    Column {
        id: column
        x: 14
        y: 14
        width: parent.width - 28
        spacing: 10

        Item {
            width: parent.width
            height: Math.max(words.height, control.height)

            Column {
                id: words
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - (control.active ? control.width + 12 : 0)
                spacing: 4

                Flow {
                    width: parent.width
                    spacing: 6

                    Label {
                        width: Math.min(implicitWidth, parent.width)
                        height: Math.max(implicitHeight, 24) // or the first key typed would push the field down
                        text: SettingLooks.labelOf(card.row)
                        font.weight: 600
                        verticalAlignment: Text.AlignVCenter
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                    ToneLabel {
                        visible: card.showsCategory
                        text: card.category.label
                        tone: card.category.tone
                    }
                    ToneLabel { visible: card.isChanged; text: Texts.translate("adminModified") }
                }
                Label {
                    width: parent.width
                    visible: text !== ""
                    text: card.row.description
                    size: 12
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
            Loader {
                id: control
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                active: !card.isWritten
                sourceComponent: card.row.control === "toggle" ? toggle : stepper
            }
        }
        Loader {
            width: parent.width
            active: card.isWritten
            visible: active
            sourceComponent: card.row.control === "longText" ? lines : line
        }
    }

    Component {
        id: toggle

        IconButton {
            readonly property bool isOn: card.settings.values[card.row.key] === true

            icon.name: isOn ? "toggle_on" : "toggle_off"
            iconSize: 36
            color: isOn ? card.category.tone : AppColors.textSecondary
            text: SettingLooks.labelOf(card.row)
            Accessible.role: Accessible.CheckBox
            Accessible.checkable: true
            Accessible.checked: isOn
            onClicked: card.settings.set(card.row.key, !isOn)
        }
    }
    Component { id: stepper; NumberStepper { settings: card.settings; row: card.row } }
    Component {
        id: line

        FormLine {
            name: card.row.key
            textHidden: card.row.control === "secret"
            label: textHidden ? Texts.translate("adminSecretField") : ""
            placeholderText: textHidden ? Texts.translate("adminSecretUnchanged") : card.row.key
            Accessible.name: label || SettingLooks.labelOf(card.row)
        }
    }
    Component {
        id: lines

        FormText {
            name: card.row.key
            placeholderText: card.row.key
            spokenName: SettingLooks.labelOf(card.row)
            fewestLines: 3
        }
    }
}
