import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// A stamp shape in the current colour.
Surface {
    id: box

    required property string shape
    // At each side.
    required property int cells

    radius: 5
    color: "#F7F7F7"
    borderWidth: 1
    borderColor: AppColors.border

    // Cells of whole pixels stay sharp.
    PictureView {
        anchors.centerIn: parent
        width: box.cells * Math.floor(box.width / box.cells)
        height: width
        smooth: false
        image: StampShapes.pictureOf(box.shape, box.cells, Tools.color)
    }
}
