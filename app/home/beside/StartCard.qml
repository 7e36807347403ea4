import Tessellane.Components
import Tessellane.Home

SideCard {
    title: Texts.translate("homeStartTitle")
    symbol: "add_circle"

    StartTiles { width: parent.width; columns: 2 }
}
