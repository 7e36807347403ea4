import Tessellane.Ai
import Tessellane.Components

// Reports what the AI has made, with its picture if there is one.
TextButton {
    property alias picture: content.image

    horizontalPadding: 12
    textSize: 12
    textWeight: 600
    icon.name: "flag"
    color: scheme.textSecondary
    text: Texts.translate("aiContentReport")
    loading: report.opening.running
    onClicked: report.open(content.image)

    AiContentReport { id: report }
    PictureView { id: content; visible: false }
}
