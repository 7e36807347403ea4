pragma Singleton
import Tessellane.Home

// What all views of the home page know of the community: it stays while a page is built anew.
HomeFeed {}
