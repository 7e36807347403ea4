import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// The photo that becomes a pattern. A press chooses another one.
RowLayout {
    id: row

    required property AiWorkspace workspace
    readonly property AiReference reference: workspace.reference

    spacing: 8

    BareButton {
        text: Texts.translate("voziruroPickReference")
        focusRadius: 8 + focusGap
        scheme: AiColors
        onClicked: row.reference.pick(row.workspace.region)

        contentItem: PictureView { implicitWidth: 36; implicitHeight: 36; radius: 8; image: row.reference.image }
    }
    Label {
        Layout.fillWidth: true
        text: Texts.translate("voziruroImageConvertCaption",
                              {w: row.workspace.region.width, h: row.workspace.region.height})
        size: 13
        color: AiColors.textPrimary
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    AiIconButton {
        icon.name: "close"
        text: Texts.translate("voziruroImageConvertHint")
        onClicked: row.reference.remove()
    }
}
