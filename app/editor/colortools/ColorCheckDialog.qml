import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Shows colours for which the palette has no bead. Answers "replace", "empty" or "continue".
LayerDialog {
    id: dialog

    // Each {color, suggestion, similarity}, where the first two are {code, color}.
    required property var colors
    // Some of them lie on locked layers.
    property bool hasLocked: false
    readonly property bool hasSuggestions: Boolean(colors[0].suggestion)

    closePolicy: T.Popup.CloseOnEscape
    preferredWidth: 600
    contentSpacing: 12
    title: Texts.translate("colorCheckFailedTitle")
    defaultAction: hasSuggestions ? replaceButton : null
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        TextButton {
            text: Texts.translate("colorCheckContinueExport")
            onClicked: dialog.closeWith("continue")
        },
        TextButton {
            visible: dialog.hasSuggestions // else all of the pattern would go
            color: AppColors.danger
            text: Texts.translate("colorCheckDeleteColors")
            onClicked: dialog.closeWith("empty")
        },
        FilledButton {
            id: replaceButton
            visible: dialog.hasSuggestions
            text: Texts.translate("colorCheckReplaceSimilar")
            onClicked: dialog.closeWith("replace")
        }
    ]

    Label {
        width: parent.width
        text: Texts.translate("colorCheckFailedBody", {count: dialog.colors.length})
        size: 14
        wrapMode: Text.Wrap
    }
    ScrollingColumn {
        width: parent.width
        height: Math.min(implicitHeight, 200)

        Flow {
            width: parent.width
            spacing: 8

            Repeater {
                model: dialog.colors

                Surface {
                    id: chip

                    required property var modelData
                    readonly property var suggestion: modelData.suggestion

                    width: row.width + 16
                    height: 36
                    radius: 18
                    color: AppColors.panelBackground

                    Row {
                        id: row
                        anchors.centerIn: parent
                        spacing: 6

                        Swatch { size: 24; color: chip.modelData.color.color }
                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            visible: dialog.hasSuggestions
                            name: "arrow_forward"
                            size: 14
                        }
                        Swatch {
                            size: 24
                            visible: dialog.hasSuggestions
                            color: chip.suggestion?.color ?? "transparent"
                        }
                        Label {
                            anchors.verticalCenter: parent.verticalCenter
                            text: chip.suggestion ? `${chip.suggestion.code} · ${chip.modelData.similarity}%`
                                                  : chip.modelData.color.code
                            size: 12
                        }
                    }
                }
            }
        }
    }
    Label {
        width: parent.width
        visible: dialog.hasLocked && dialog.hasSuggestions
        text: Texts.translate("colorCheckLockedHint")
        size: 13
        color: AppColors.warning
        wrapMode: Text.Wrap
    }
}
