import QtQuick
import QtQuick.Templates as T
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Asks what to write and how. The text then floats over the drawing, with its corner in a cell.
WorkspaceDialog {
    id: dialog

    required property Drawing drawing
    required property point cell
    readonly property var fonts: PixelFonts.list
    // Made for so few cells, as those of the system are not.
    readonly property var firstFont: fonts.value?.[0]
    readonly property bool isUndrawable: input.text.trim() !== "" && !written.hasCells

    closePolicy: T.Popup.CloseOnEscape // a press beside it, such as a second click, would lose the text
    contentSpacing: 12
    title: Texts.translate("textInputDialogTitle")
    onFirstFontChanged: if (firstFont) written.beginWith(firstFont)
    Component.onCompleted: if (fonts.failure) fonts.refresh()
    canConfirm: written.hasCells
    onConfirmed: {
        written.place(drawing, cell)
        close()
    }

    WrittenText { id: written; text: input.text }

    component Heading: Label {
        size: 12
        color: WorkspaceColors.textSecondary
    }

    WorkspaceField {
        id: input
        width: parent.width
        focus: true
        placeholderText: Texts.translate("textInputDialogInputHint")
        lengthLimit: 200
    }
    Heading { text: Texts.translate("toolOptTextFontSize") }
    Row {
        id: sizes
        width: parent.width
        spacing: 6
        Accessible.role: Accessible.Grouping

        Repeater {
            model: TextStyle.offeredSizes

            WorkspaceChoice {
                required property int modelData

                width: (sizes.width + sizes.spacing) / TextStyle.offeredSizes.length - sizes.spacing
                horizontalPadding: 4
                isChosen: TextStyle.size === modelData
                text: modelData
                onClicked: TextStyle.size = modelData
            }
        }
    }
    Heading { text: Texts.translate("textInputDialogFontLabel") }
    ScrollingColumn {
        width: parent.width
        height: Math.min(implicitHeight, 112)

        Flow {
            id: fontChoices
            width: parent.width
            spacing: 8
            Accessible.role: Accessible.Grouping

            WorkspaceChoice {
                isChosen: TextStyle.font.id === 0
                text: Texts.translate("toolOptTextSystemFont")
                onClicked: written.takeFont()
            }
            Repeater {
                model: dialog.fonts.value

                WorkspaceChoice {
                    required property var modelData

                    width: Math.min(implicitWidth, fontChoices.width)
                    isChosen: TextStyle.font.id === modelData.id
                    loading: written.loading.subjects.includes(modelData.id)
                    text: modelData.name
                    onClicked: written.takeFont(modelData)
                }
            }
            ProgressRing { visible: dialog.fonts.loading; size: 32; color: WorkspaceColors.confirm }
        }
    }
    Heading {
        width: parent.width
        visible: text !== ""
        text: dialog.fonts.loading ? ""
              : dialog.fonts.failure ? Texts.translate("textInputDialogFontListLoadFailedFallback")
              : dialog.fonts.value.length === 0 ? Texts.translate("textInputDialogFontListEmptyFallback") : ""
        color: dialog.fonts.failure ? WorkspaceColors.warning : WorkspaceColors.textSecondary
        wrapMode: Text.Wrap
    }
    Surface {
        id: preview
        width: parent.width
        height: 80
        radius: 8
        // Nobody would see black beads on black.
        color: TextStyle.color.hslLightness < 0.3 ? "#BDBDBD" : WorkspaceColors.depth
        borderWidth: dialog.isUndrawable ? 1 : 0
        borderColor: WorkspaceColors.warning

        PictureView {
            anchors { fill: parent; margins: 8 }
            image: written.picture
            fit: PictureView.Contain
            smooth: false
        }
        Heading {
            anchors.centerIn: parent
            visible: input.text === ""
            text: Texts.translate("editorPreview")
            color: Ink.on(preview.color)
            opacity: 0.7
        }
    }
    Row {
        width: parent.width
        visible: dialog.isUndrawable
        spacing: 8

        Icon { name: "warning_amber"; size: 18; color: WorkspaceColors.warning }
        Heading {
            width: parent.width - 26
            text: Texts.translate("textInputDialogFontUnsupportedChar")
            color: WorkspaceColors.warning
            wrapMode: Text.Wrap
        }
    }
}
